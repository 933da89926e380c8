import { useEffect } from 'react';

import { provideRenewal } from '@/api/client/renewOnRejection';
import { renewSession } from '@/store/session/sessionLifecycle';

import { useReportSession } from './useReportSession';

/** Renews the session when the service rejects its token. */
export function useConfigureAxios() {
  useReportSession();

  useEffect(() => {
    provideRenewal(() => renewSession('request'));
    return () => provideRenewal(undefined);
  }, []);
}
