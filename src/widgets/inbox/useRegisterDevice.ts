import { useEffect } from 'react';

import { registerDeviceId } from '@/api/pushDevice';
import { watchForeground } from '@/platform/appState';
import { crashReporter } from '@/platform/reports/crashReporter';
import {
  selectPushNotificationSettings,
  setPushNotificationIsRegisteredWithIterable,
} from '@/store/preferences/preferencesSlice';
import { store, useAppSelector } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

const getSettings = () => selectPushNotificationSettings(store.getState());

/** Tells the service once for each stored token where it reaches the member. */
async function registerDevice() {
  const { deviceToken: deviceId, isRegisteredWithIterable } = getSettings();
  if (!deviceId || isRegisteredWithIterable) return;
  try {
    await registerDeviceId({ deviceId, deviceType: 'android', phone: 'android' });
    // The device may have got another one meanwhile, or the member may have signed out.
    if (getSettings().deviceToken === deviceId) store.dispatch(setPushNotificationIsRegisteredWithIterable(true));
  } catch (failure) {
    crashReporter.report('Failed to register device with Iterable', describeFailure(failure).message);
  }
}

export function useRegisterDevice(isReady: boolean) {
  const { deviceToken, isRegisteredWithIterable } = useAppSelector(selectPushNotificationSettings);

  useEffect(() => {
    if (isReady) void registerDevice();
  }, [deviceToken, isReady, isRegisteredWithIterable]);

  // Makes up for a registration that has failed.
  useEffect(() => (isReady ? watchForeground({ onReturn: () => void registerDevice() }) : undefined), [isReady]);
}
