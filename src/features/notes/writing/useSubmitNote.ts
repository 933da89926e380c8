import { useState } from 'react';

import { trackAddReview } from '@/analytics/attributionEvents';
import type { NotePayload } from '@/api/records/note';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { generateUUID } from '@/platform/uuid';
import { fetchKnownBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { useSnackbar } from '@/store/messages/useSnackbar';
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
  onSuccess: (note: { wineId: number; iNote?: number }) => unknown;
};

/** Sends the note, and leaves the form once the service has it. */
export function useSubmitNote({ wineId, noteId, onSuccess }: NoteToSave) {
  const dispatch = useAppDispatch();
  const { sendFailure, sendMessage } = useSnackbar();
  const runOnceInFront = useOnceInFront();
  const [formId] = useState(generateUUID);
  const [status, setStatus] = useState<'idle' | 'saving' | 'saved'>('idle');

  const save = (payload: NotePayload) =>
    noteId
      ? dispatch(editMyReviewThunk({ wineId, noteId, payload })).unwrap()
      : dispatch(addReviewThunk({ wineId, payload, formId })).unwrap();

  const submit = async (payload: NotePayload) => {
    setStatus('saving');
    try {
      const review = await save(payload);
      setStatus('saved');
      if (!noteId) trackAddReview();
      void dispatch(fetchWineByIdThunk(wineId));
      void dispatch(fetchKnownBottlesOfWineThunk(wineId));
      runOnceInFront(() => {
        sendMessage({ type: 'info', position: 'top', timeout: SUCCESS_MS, message: noteId ? UPDATED : ADDED });
        void onSuccess({ wineId, iNote: review?.iNote });
      });
    } catch {
      setStatus('idle');
      sendFailure();
    }
  };

  return { status, submit };
}
