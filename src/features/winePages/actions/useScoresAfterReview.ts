import { isAnyOf } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import { addReviewThunk, deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { listeners, useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

/** Loads the wine's record anew once a review was added or deleted, wherever: it has the scores, and counts the reviews. */
export function useScoresAfterReview(wineId: number) {
  const dispatch = useAppDispatch();
  useEffect(
    () =>
      listeners.startListening({
        matcher: isAnyOf(addReviewThunk.fulfilled, deleteMyReviewThunk.fulfilled),
        effect: () => void dispatch(fetchWineByIdThunk(wineId)),
      }),
    [dispatch, wineId],
  );
}
