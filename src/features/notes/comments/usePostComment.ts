import { useState } from 'react';
import { useIntl } from 'react-intl';

import type { WineReview } from '@/api/records/note';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { generateUUID } from '@/platform/uuid';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { addCommentThunk } from '@/store/notes/commentThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  posted: { id: 'FkkBBCj6', defaultMessage: 'Your comment has been posted!' },
});

/** Posts a comment, and leaves the thread once the service has it. */
export function usePostComment(wineId: number, onPosted: () => void) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendMessage, sendOutcome } = useSnackbar();
  const runOnceInFront = useOnceInFront();
  const [formId] = useState(generateUUID);
  const [status, setStatus] = useState<'idle' | 'posting' | 'posted'>('idle');

  const post = async (note: WineReview, comment: string) => {
    setStatus('posting');
    try {
      await dispatch(addCommentThunk({ wineId, note, comment, formId })).unwrap();
    } catch (failure) {
      setStatus('idle');
      const message = (failure as Error).message || formatMessage(snackbarMessages.generalError);
      return sendOutcome({ type: 'error', position: 'top', message });
    }
    setStatus('posted');
    runOnceInFront(() => {
      sendMessage({ type: 'info', position: 'top', message: formatMessage(messages.posted) });
      onPosted();
    });
  };

  return { status, post };
}
