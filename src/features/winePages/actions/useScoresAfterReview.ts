import { isAnyOf } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import { addReviewThunk, deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { listeners, useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

/** Refetches the wine's record, which has scores and counts of reviews, when a review is added or deleted anywhere. */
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
