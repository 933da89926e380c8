import { ROUTES } from '@/constants/routes';
import { selectToken } from '@/store/authSlice';
import { isSessionValid } from '@/store/isSessionValid';
import { selectSkipAccountSetup } from '@/store/preferencesSlice';
import { useAppSelector } from '@/store/store';

import { useLeaveFor } from './useLeaveFor';

/** The address "/": sends the member on to where the session stands. */
export function InitalRouting() {
  const isSignedIn = isSessionValid(useAppSelector(selectToken));
  const isSetUp = useAppSelector(selectSkipAccountSetup);
  const signedInTarget = isSetUp ? ROUTES.HOME : ROUTES.ACCOUNT_SETUP;
  useLeaveFor(`/${isSignedIn ? signedInTarget : ROUTES.PORTAL}`);
  return null;
}
