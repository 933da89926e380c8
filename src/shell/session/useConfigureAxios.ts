import { useRouter } from 'expo-router';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { provideRenewal } from '@/api/client/renewOnRejection';
import { ROUTES } from '@/constants/routes';
import { refreshSession } from '@/store/session/refreshSession';
import { logoutThunk } from '@/store/session/sessionThunks';
import { store } from '@/store/store';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  loginAgain: { id: 'QxOhZHrA', defaultMessage: 'Please try logging in again.' },
});

/** Several renewals may fail in a row; the member needs to read it once. */
const MESSAGE_INTERVAL_MS = 20_000;

/** Renews the session when the service refuses its token, and leads to the portal when that fails. */
export function useConfigureAxios() {
  const { formatMessage } = useIntl();
  const { sendMessage } = useSnackbar();
  const { track } = useMixpanel();
  const router = useRouter();
  const lastMessageAt = useRef(-Infinity);

  const askToLoginAgain = () => {
    if (Date.now() - lastMessageAt.current < MESSAGE_INTERVAL_MS) return;
    lastMessageAt.current = Date.now();
    sendMessage({ type: 'error', message: formatMessage(messages.loginAgain) });
    track(EVENTS.REFRESH_TOKEN_FAILED, {
      category: CATEGORIES.NETWORK,
      action: ACTIONS.GET_ACCESS_TOKEN,
      entity: ENTITY.HTTP_CLIENT,
      type: 'instance refresh',
    });
  };

  const endSession = useEffectEvent(() => {
    askToLoginAgain();
    // Not awaited: the requests of the sign-out would wait for the renewal that is ending here.
    void store.dispatch(logoutThunk());
    if (router.canDismiss()) router.dismissAll();
    router.replace(`/${ROUTES.PORTAL}`);
  });

  useEffect(() => {
    provideRenewal({ renew: refreshSession, endSession: () => endSession() });
    return () => provideRenewal(undefined);
  }, []);
}
