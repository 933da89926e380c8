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

/** While the screen is open, notifies it of the member's own changes, and refetches their profile for its counts. */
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
