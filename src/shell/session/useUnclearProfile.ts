import { isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import { isRefused } from '@/api/client/refusals';
import { fetchMyProfileThunk, profileChangeThunks } from '@/store/members/profileThunks';
import { selectToken } from '@/store/session/authSlice';
import { listeners } from '@/store/store';

const hasFailed = isRejected(...profileChangeThunks);

/** The service may have taken settings or a photo although its answer was lost. The profile tells. */
export function useUnclearProfile() {
  useEffect(
    () =>
      listeners.startListening({
        matcher: hasFailed,
        effect({ error }, { dispatch, getState }) {
          if (!isRefused(error) && selectToken(getState())) void dispatch(fetchMyProfileThunk());
        },
      }),
    [],
  );
}
