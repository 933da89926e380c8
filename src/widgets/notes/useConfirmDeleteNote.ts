import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmDeletion } from './useConfirmDeletion';

const messages = defineMessages({
  title: { id: 'cVGcsgYK', defaultMessage: 'Delete Review?' },
  description: {
    id: 'RPXzYX8V',
    defaultMessage: 'Choosing this option will delete this review. This cannot be undone. Would you like to continue?',
  },
  success: { id: 'toVb/5AD', defaultMessage: 'Successfully deleted tasting note.' },
  failure: { id: '+/1auQI5', defaultMessage: 'Error when deleting a review' },
});

export function useConfirmDeleteNote({ wineId, noteId }: { wineId?: number; noteId?: number }) {
  const dispatch = useAppDispatch();

  const remove = async (note: { wineId: number; noteId: number }) => {
    await dispatch(deleteMyReviewThunk(note)).unwrap();
    void dispatch(refetchBottlesOfWineThunk(note.wineId));
  };
  return useConfirmDeletion({
    texts: messages,
    remove: () => (wineId && noteId ? remove({ wineId, noteId }) : undefined),
  });
}
