import { useEffect, useEffectEvent, useRef } from 'react';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ENTITY, EVENTS } from '@/constants/analytics';
import { watchConnection } from '@/platform/network';
import { openSystemSettings } from '@/platform/systemSettings';
import { generateUUID } from '@/platform/uuid';
import { setSnackbarIdToDismiss } from '@/store/preferences/preferencesSlice';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useDebouncedSnackbar } from './useDebouncedSnackbar';

const messages = defineMessages({
  offline: {
    id: '1VFl1AZ4',
    defaultMessage: 'No internet connection. Please check your network settings.',
  },
});

const MESSAGE_INTERVAL_MS = 5000;
const MESSAGE_TIMEOUT_MS = 10_000;

/** Shows a message when the connection is lost, and dismisses it when the connection is back. */
export function useNetworkConnection() {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const { debouncedSnackbarMessage } = useDebouncedSnackbar(MESSAGE_INTERVAL_MS);
  const wasConnected = useRef<boolean>(undefined);
  const shown = useRef({ id: '', at: 0 });
  const withdrawal = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Within the interval no second message is sent: the first one stays until then, in case the connection drops again.
  const withdrawMessage = () => {
    const { id, at } = shown.current;
    const rest = MESSAGE_INTERVAL_MS - Math.abs(Date.now() - at);
    withdrawal.current = setTimeout(() => dispatch(setSnackbarIdToDismiss(id)), Math.max(0, rest));
  };

  const follow = useEffectEvent((isConnected: boolean) => {
    if (!isConnected && wasConnected.current !== false) {
      track(EVENTS.INTERNET_CONNECTION_LOST, { entity: ENTITY.INTERNET_CONNECTION });
      clearTimeout(withdrawal.current);
      const id = generateUUID();
      const isSent = debouncedSnackbarMessage({
        id,
        message: formatMessage(messages.offline),
        position: 'top',
        type: 'error',
        timeout: MESSAGE_TIMEOUT_MS,
        action2: { name: 'Gear', text: 'Settings', event: openSystemSettings, isForAnybody: true },
      });
      if (isSent) shown.current = { id, at: Date.now() };
    }
    if (isConnected && wasConnected.current === false) {
      track(EVENTS.INTERNET_CONNECTION_RESTORED, { entity: ENTITY.INTERNET_CONNECTION });
      withdrawMessage();
    }
    wasConnected.current = isConnected;
  });

  useEffect(() => {
    const stopWatching = watchConnection((isConnected) => follow(isConnected));
    return () => {
      stopWatching();
      clearTimeout(withdrawal.current);
    };
  }, []);
}
