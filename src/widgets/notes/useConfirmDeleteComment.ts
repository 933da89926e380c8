import { createContext, use } from 'react';

import { deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmDeletion } from './useConfirmDeletion';

const messages = defineMessages({
  title: { id: 'OWK/UxD6', defaultMessage: 'Delete Comment?' },
  description: {
    id: 'XUp1A5CC',
    defaultMessage: 'Choosing this option will delete this comment. This cannot be undone. Would you like to continue?',
  },
  success: { id: 'aY9SKW/j', defaultMessage: 'Successfully deleted comment.' },
  failure: { id: '1iiHJQHS', defaultMessage: 'Error when deleting a comment' },
});

/** Keeps the screen open after a deletion, while the member is writing another comment there. */
export const KeepOpenOnDeletionContext = createContext(false);

type CommentToDelete = { wineId?: number; noteId?: number; commentId: number };

export function useConfirmDeleteComment({ wineId, noteId, commentId }: CommentToDelete) {
  const dispatch = useAppDispatch();
  const keepsScreenOpen = use(KeepOpenOnDeletionContext);
  return useConfirmDeletion({
    texts: messages,
    remove: () =>
      wineId && noteId ? dispatch(deleteMyCommentThunk({ wineId, noteId, commentId })).unwrap() : undefined,
    keepsScreenOpen,
  });
}
