import { trackAddReview } from '@/analytics/attributionEvents';
import type { NotePayload, WineReview } from '@/api/records/note';
import { useSending } from '@/design-system/forms/useSending';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { addReviewThunk, editMyReviewThunk } from '@/store/notes/noteThunks';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

const ADDED = 'Successfully added tasting note.';
const UPDATED = 'Successfully updated tasting note.';
const SUCCESS_MS = 2000;

type NoteToSave = {
  wineId: number;
  /** Absent for a new note. */
  noteId?: number;
  draft: DraftToSend;
  onSuccess: (note: { wineId: number; iNote?: number }) => unknown;
};

export function useSubmitNote({ wineId, noteId, draft, onSuccess }: NoteToSave) {
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const { status, send } = useSending<WineReview | undefined>({
    draft,
    leave: (review) => void onSuccess({ wineId, iNote: review?.iNote }),
  });

  const submit = (payload: NotePayload) =>
    send({
      request: () =>
        noteId
          ? dispatch(editMyReviewThunk({ wineId, noteId, payload })).unwrap()
          : dispatch(addReviewThunk({ wineId, payload, formId: draft.textId })).unwrap(),
      onSent() {
        if (!noteId) trackAddReview();
        void dispatch(fetchWineByIdThunk(wineId));
        void dispatch(refetchBottlesOfWineThunk(wineId));
        // Counts the notes again: one whose response was lost may be included already.
        void dispatch(fetchMyProfileThunk());
        sendOutcome({ type: 'info', position: 'top', timeout: SUCCESS_MS, message: noteId ? UPDATED : ADDED });
      },
    });

  return { status, submit };
}
