import { useRouter } from 'expo-router';

import { ROUTES } from '@/constants/routes';
import { queueNavigation } from '@/navigation/opening/queueNavigation';
import { logoutThunk } from '@/store/session/sessionThunks';
import { useAppDispatch } from '@/store/store';

/** Signs the member out, even offline, and opens the portal. */
export function useSignOut() {
  const dispatch = useAppDispatch();
  const router = useRouter();
  return () => {
    void dispatch(logoutThunk());
    queueNavigation(() => router.replace(`/${ROUTES.PORTAL}`));
  };
}
