import { isAnyOf, type UnknownAction } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';

import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { addReviewThunk, deleteMyReviewThunk } from '@/store/notes/noteThunks';
import { listeners, useAppDispatch } from '@/store/store';

type OwnChanges = {
  onReviewAdded: () => void;
  onCommentAdded: () => void;
  onCommentDeleted: (iComment: number) => void;
};

/** Tells what the member writes and deletes while the screen is open, and keeps the counts of their profile in step. */
export function useOwnChanges({ onReviewAdded, onCommentAdded, onCommentDeleted }: OwnChanges) {
  const dispatch = useAppDispatch();

  const follow = useEffectEvent((action: UnknownAction) => {
    void dispatch(fetchMyProfileThunk());
    if (addReviewThunk.fulfilled.match(action)) onReviewAdded();
    if (addCommentThunk.fulfilled.match(action)) onCommentAdded();
    if (deleteMyCommentThunk.fulfilled.match(action)) onCommentDeleted(action.payload.commentId);
  });

  useEffect(
    () =>
      listeners.startListening({
        matcher: isAnyOf(
          addReviewThunk.fulfilled,
          deleteMyReviewThunk.fulfilled,
          addCommentThunk.fulfilled,
          deleteMyCommentThunk.fulfilled,
        ),
        effect: (action) => follow(action),
      }),
    [],
  );
}
