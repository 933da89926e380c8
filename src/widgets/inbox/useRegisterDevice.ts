import { useEffect } from 'react';

import { registerDeviceId } from '@/api/pushDevice';
import { watchForeground } from '@/platform/appState';
import { crashReporter } from '@/platform/reports/crashReporter';
import {
  selectPushNotificationSettings,
  setPushNotificationIsRegisteredWithIterable,
} from '@/store/preferences/preferencesSlice';
import { store, useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';

const getSettings = () => selectPushNotificationSettings(store.getState());

/** Registers the device for push notifications, once for each stored token. */
async function registerDevice() {
  const { deviceToken: deviceId, isRegisteredWithIterable } = getSettings();
  if (!deviceId || isRegisteredWithIterable) return;
  try {
    await registerDeviceId({ deviceId, deviceType: 'android', phone: 'android' });
    // The token may have changed during the request, or the member may have signed out.
    if (getSettings().deviceToken === deviceId) store.dispatch(setPushNotificationIsRegisteredWithIterable(true));
  } catch (error) {
    crashReporter.report('Failed to register device with Iterable', describeError(error).message);
  }
}

export function useRegisterDevice(isReady: boolean) {
  const { deviceToken, isRegisteredWithIterable } = useAppSelector(selectPushNotificationSettings);

  useEffect(() => {
    if (isReady) void registerDevice();
  }, [deviceToken, isReady, isRegisteredWithIterable]);

  // Retries a failed registration.
  useEffect(() => (isReady ? watchForeground({ onReturn: () => void registerDevice() }) : undefined), [isReady]);
}
