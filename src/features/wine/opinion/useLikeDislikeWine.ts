import { useState } from 'react';
import { useIntl } from 'react-intl';
import { useStore } from 'react-redux';

import { useAppDispatch, useAppSelector, type RootState } from '@/store/store';
import { snackbarMessages, useSnackbar } from '@/store/useSnackbar';

import { selectWineLikeIt } from '../winesSlice';
import { likeDislikeWineThunk, removeWineLikeThunk } from '../wineThunks';

/** What the member thinks of the wine, shown before the service has heard of it. */
export function useLikeDislikeWine({ wineId }: { wineId: number }) {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const held = useAppSelector((state) => selectWineLikeIt(state, wineId));
  const [likeIt, setLikeIt] = useState(held);
  const [lastHeld, setLastHeld] = useState(held);
  const [isLoading, setIsLoading] = useState(false);

  if (held !== lastHeld) {
    setLastHeld(held);
    setLikeIt(held);
  }

  const save = async (opinion: boolean | undefined) => {
    setIsLoading(true);
    setLikeIt(opinion);
    try {
      if (opinion === undefined) await dispatch(removeWineLikeThunk(wineId)).unwrap();
      else await dispatch(likeDislikeWineThunk({ wineId, likeIt: opinion ? 1 : 0 })).unwrap();
    } catch {
      sendMessage({ type: 'error', position: 'top', message: formatMessage(snackbarMessages.saveError) });
      // Another press may have been saved in the meantime.
      setLikeIt(selectWineLikeIt(store.getState(), wineId));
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
