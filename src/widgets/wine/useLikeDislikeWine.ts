import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/store/store';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectWineLikeIt } from '@/store/wines/winesSlice';
import { likeDislikeWineThunk, removeWineLikeThunk } from '@/store/wines/wineThunks';

type Opinion = { wineId: number; stored?: boolean; likeIt?: boolean; isLoading?: boolean };

/** The member's opinion of a wine, updated optimistically. */
export function useLikeDislikeWine({ wineId }: { wineId: number }) {
  const dispatch = useAppDispatch();
  const { sendSaveError } = useSnackbar();
  const stored = useAppSelector((state) => selectWineLikeIt(state, wineId));
  const [latest, setLatest] = useState<Opinion>();

  // While the latest press is in flight, the store reflects earlier ones.
  if (latest?.wineId !== wineId || (latest.stored !== stored && !latest.isLoading)) {
    setLatest({ wineId, stored, likeIt: stored });
  }

  const save = async (likeIt: boolean | undefined) => {
    const pressed = { wineId, stored, likeIt, isLoading: true };
    const finish = (opinion?: Opinion) => setLatest((current) => (current === pressed ? opinion : current));
    setLatest(pressed);
    try {
      await (likeIt === undefined
        ? dispatch(removeWineLikeThunk(wineId)).unwrap()
        : dispatch(likeDislikeWineThunk({ wineId, likeIt: likeIt ? 1 : 0 })).unwrap());
      finish({ ...pressed, isLoading: false });
    } catch {
      sendSaveError();
      // Rolls back to the store's current value: another press may have been saved in the meantime.
      finish();
    }
  };

  return {
    likeIt: latest?.likeIt,
    isLoading: !!latest?.isLoading,
    handleLike: () => save(true),
    handleDislike: () => save(false),
    handleRemoveLike: () => save(undefined),
  };
}
