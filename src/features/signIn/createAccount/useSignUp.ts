import { useRouter } from 'expo-router';
import { useRef } from 'react';
import { useIntl } from 'react-intl';

import { trackCreateAccount } from '@/analytics/attributionEvents';
import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { USERNAME_IN_USE } from '@/api/client/errorResponses';
import { requestToken } from '@/api/session';
import { postUsers } from '@/api/users';
import { ROUTES } from '@/constants/routes';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { generateUUID } from '@/platform/uuid';
import { selectToken } from '@/store/session/authSlice';
import { isToken } from '@/store/session/isToken';
import { signIn } from '@/store/session/sessionLifecycle';
import { logoutThunk } from '@/store/session/sessionThunks';
import { setSkipAccountSetup, setSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { store } from '@/store/store';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

import { getLocaleDefault } from './getLocaleDefault';

const messages = defineMessages({
  created: { id: 'DGSNpWc0', defaultMessage: 'Your account was successfully created!' },
  failed: {
    id: 'X4QCnQyc',
    defaultMessage: 'Sorry, we are unable to sign you up at this time. Please try again later.',
  },
});

export type CreateAccountFormData = {
  email: string;
  password: string;
  username: string;
  firstName: string;
  lastName: string;
};

/** Creates the account and signs the new member in. Never rejects, so that the member can retry. */
export function useSignUp() {
  const { formatMessage } = useIntl();
  const router = useRouter();
  const openRoute = useOpenRoute();
  const { track } = useMixpanel();
  const { sendMessage } = useSnackbar();
  const failureId = useRef('');

  return async ({ email, password, username, firstName, lastName }: CreateAccountFormData) => {
    // Otherwise the error would remain visible beside the success message of a retry.
    store.dispatch(setSnackbarIdToDismiss(failureId.current));
    try {
      trackCreateAccount();
      await postUsers({
        fullname: `${firstName} ${lastName}`,
        email,
        user: username,
        acceptTerms: '1',
        locale: getLocaleDefault(),
        password,
        metadata: { campaign: 'Android_RNA', referrer: '', iWine: '' },
      }).catch(async (error: Error) => {
        // An earlier request may have created the account although its response was lost: then the password works.
        if (error.message !== USERNAME_IN_USE || !isToken(await requestToken(username, password))) throw error;
      });
      // Only now that the account exists: signing out deletes the cellar that is stored for the current member.
      if (selectToken(store.getState())) await store.dispatch(logoutThunk());
      store.dispatch(setSkipAccountSetup(false));
      const isSignedIn = await signIn({ username, password }).then(
        () => true,
        () => false,
      );
      sendMessage({ type: 'success', position: 'top', timeout: 1500, message: formatMessage(messages.created) });
      track(EVENTS.COMPLETE_ACCOUNT_REGISTRATION, {
        action: ACTIONS.COMPLETE,
        entity: ENTITY.ACCOUNT_REGISTRATION,
        category: CATEGORIES.AUTHENTICATION,
        screen_name: ROUTES.CREATE_ACCOUNT,
      });
      // The account exists even when the first sign-in failed.
      if (isSignedIn) router.replace(`/${ROUTES.ACCOUNT_SETUP}`);
      else openRoute(ROUTES.SIGN_IN, { email: username }, 'dismissTo');
    } catch {
      failureId.current = generateUUID();
      sendMessage({
        id: failureId.current,
        type: 'error',
        timeout: 10_000,
        message: formatMessage(messages.failed),
      });
    }
  };
}
