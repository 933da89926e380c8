import { ROUTES } from '@/constants/routes';
import { useIsSignedIn } from '@/store/session/useIsSignedIn';
import { selectSkipAccountSetup } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { useGoBackOr } from '@/navigation/opening/useGoBackOr';

/** The path "/": redirects depending on the session. */
export function InitalRouting() {
  const isSignedIn = useIsSignedIn();
  const isSetUp = useAppSelector(selectSkipAccountSetup);
  const signedInTarget = isSetUp ? ROUTES.HOME : ROUTES.ACCOUNT_SETUP;
  useGoBackOr(`/${isSignedIn ? signedInTarget : ROUTES.PORTAL}`);
  return null;
}
