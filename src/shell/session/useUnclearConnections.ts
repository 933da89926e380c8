import { isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import { connectionChangeThunks, fetchMyFriendsThunk, fetchUserProfileThunk } from '@/store/members/connectionThunks';
import { selectToken } from '@/store/session/authSlice';
import { listeners } from '@/store/store';

const hasFailed = isRejected(...connectionChangeThunks);

/**
 * The service may have made two members friends although its answer was lost. The other one's profile tells how they stand
 * by now, and the list how many friends there are.
 */
export function useUnclearConnections() {
  useEffect(
    () =>
      listeners.startListening({
        matcher: hasFailed,
        effect({ meta, error }, { dispatch, getState }) {
          if (!error.isUnclear || !selectToken(getState())) return;
          void dispatch(fetchUserProfileThunk(meta.arg.userId));
          void dispatch(fetchMyFriendsThunk());
        },
      }),
    [],
  );
}
