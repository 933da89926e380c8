import { isRejected } from '@reduxjs/toolkit';
import { useEffect } from 'react';

import { isRefused } from '@/api/client/refusals';
import { fetchMyProfileThunk, settingsChangeThunks } from '@/store/members/profileThunks';
import { listeners } from '@/store/store';

const hasFailed = isRejected(...settingsChangeThunks);

/** The service may have taken settings although its answer was lost. The profile tells. */
export function useUnclearSettings() {
  useEffect(
    () =>
      listeners.startListening({
        matcher: hasFailed,
        effect({ error }, { dispatch }) {
          if (!isRefused(error)) void dispatch(fetchMyProfileThunk());
        },
      }),
    [],
  );
}
