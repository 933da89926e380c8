import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '@/store/store';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { changeWine } from '@/store/wines/changeWine';
import { selectWineLikeIt } from '@/store/wines/winesSlice';
import { likeDislikeWineThunk, removeWineLikeThunk } from '@/store/wines/wineThunks';

/** What the member thinks of the wine, shown before the service has heard of it. */
export function useLikeDislikeWine({ wineId }: { wineId: number }) {
  const dispatch = useAppDispatch();
  const { sendFailure } = useSnackbar();
  const held = useAppSelector((state) => selectWineLikeIt(state, wineId));
  const [likeIt, setLikeIt] = useState(held);
  const [synced, setSynced] = useState<{ wineId: number; held?: boolean } | undefined>({ wineId, held });
  const [isLoading, setIsLoading] = useState(false);

  if (synced?.wineId !== wineId || synced.held !== held) {
    setSynced({ wineId, held });
    setLikeIt(held);
  }

  const save = async (opinion: boolean | undefined) => {
    setIsLoading(true);
    setLikeIt(opinion);
    const send = () =>
      opinion === undefined
        ? dispatch(removeWineLikeThunk(wineId)).unwrap()
        : dispatch(likeDislikeWineThunk({ wineId, likeIt: opinion ? 1 : 0 })).unwrap();
    try {
      await dispatch(changeWine(wineId, send));
    } catch {
      sendFailure();
      // Back to what the store holds by now: another press may have been saved in the meantime.
      setSynced(undefined);
    }
    setIsLoading(false);
  };

  return {
    likeIt,
    isLoading,
    handleLike: () => save(true),
    handleDislike: () => save(false),
    handleRemoveLike: () => save(undefined),
  };
}
