import { trackAddReview } from '@/analytics/attributionEvents';
import type { NotePayload, WineReview } from '@/api/records/note';
import { useSending } from '@/design-system/forms/useSending';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { addReviewThunk, editMyReviewThunk } from '@/store/notes/noteThunks';
import { mayBePosted } from '@/store/notes/postOnce';
import { useAppDispatch } from '@/store/store';
import { fetchAllNotesThunk, fetchMyNotesThunk, fetchWineByIdThunk } from '@/store/wines/wineThunks';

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
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { status, send } = useSending<WineReview | undefined>({
    draft,
    leave: (review) => void onSuccess({ wineId, iNote: review?.iNote }),
  });

  /** After a lost response, refetches everything that would show the note, so that the member can delete it. */
  const showIfPosted = () => {
    if (!mayBePosted(draft.textId)) return;
    void dispatch(fetchWineByIdThunk(wineId));
    void dispatch(refetchBottlesOfWineThunk(wineId));
    void dispatch(fetchMyNotesThunk({ iWine: wineId }));
    void dispatch(fetchAllNotesThunk({ iWine: wineId, shouldRewriteData: true }));
    void dispatch(fetchMyProfileThunk());
  };

  const submit = (payload: NotePayload) => {
    const isRetry = mayBePosted(draft.textId);
    return send({
      request: () =>
        noteId
          ? dispatch(editMyReviewThunk({ wineId, noteId, payload, formId: draft.textId })).unwrap()
          : dispatch(addReviewThunk({ wineId, payload, formId: draft.textId })).unwrap(),
      onSent() {
        if (!noteId) trackAddReview();
        void dispatch(fetchWineByIdThunk(wineId));
        void dispatch(refetchBottlesOfWineThunk(wineId));
        // The profile fetched after the failed attempt may already include the note, which would then count twice.
        if (isRetry) void dispatch(fetchMyProfileThunk());
        sendOutcome({ type: 'info', position: 'top', timeout: SUCCESS_MS, message: noteId ? UPDATED : ADDED });
      },
      onFailed() {
        sendSaveError();
        showIfPosted();
      },
    });
  };

  return { status, submit, showIfPosted };
}
