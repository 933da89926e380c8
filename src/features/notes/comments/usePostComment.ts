import { useIntl } from 'react-intl';

import type { RequestError } from '@/api/client/handleResponse';
import type { WineReview } from '@/api/records/note';
import { useSending } from '@/design-system/forms/useSending';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { addCommentThunk } from '@/store/notes/commentThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  posted: { id: 'FkkBBCj6', defaultMessage: 'Your comment has been posted!' },
});

type CommentToPost = {
  wineId: number;
  draft: DraftToSend;
  onPosted: () => void;
  /** The note no longer exists. */
  onMissing: () => void;
};

export function usePostComment({ wineId, draft, onPosted, onMissing }: CommentToPost) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const { status, send } = useSending({ draft, leave: onPosted });

  const post = (note: WineReview, comment: string) =>
    send({
      request: () => dispatch(addCommentThunk({ wineId, note, comment, formId: draft.textId })).unwrap(),
      onSent: () => sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.posted) }),
      onFailed(error) {
        const message = (error as Error).message || formatMessage(snackbarMessages.generalError);
        sendOutcome({ type: 'error', position: 'top', message });
        if ((error as RequestError).status === 404) onMissing();
      },
    });

  return { status, post };
}
