import { disableDeviceId } from '@/api/pushDevice';
import { pushNotifications } from '@/platform/pushNotifications';
import type { NotificationPermission } from '@/platform/pushNotifications/types';
import { crashReporter } from '@/platform/reports/crashReporter';
import { selectUserId } from '@/store/members/usersSlice';
import {
  selectPushNotificationSettings,
  setPushNotificationDeviceToken,
  setPushNotificationNagSettings,
} from '@/store/preferences/preferencesSlice';
import { selectToken } from '@/store/session/authSlice';
import { isSignedIn } from '@/store/session/isSignedIn';
import { store } from '@/store/store';
import { describeError } from '@/utils/describeError';

export const getStoredDeviceToken = () => selectPushNotificationSettings(store.getState()).deviceToken;

function setDeviceToken(token: string | undefined) {
  store.dispatch(setPushNotificationDeviceToken(token));
  store.dispatch(setPushNotificationNagSettings({ lastNagMillis: undefined, dismissCount: 0 }));
}

/** Not to be awaited: an iPhone that can't reach Apple's servers gets neither a token nor an error. */
export async function storeDeviceToken(permission: NotificationPermission) {
  if (permission !== 'granted') return;
  try {
    const token = await pushNotifications.getDeviceToken();
    if (token) setDeviceToken(token);
  } catch (error) {
    crashReporter.report('Failed to register for push notifications', describeError(error).message);
  }
}

/** Removes the token from the device even if the request fails. A sign-out has already sent its own request. */
export async function withdrawDeviceToken(deviceId: string) {
  try {
    if (isSignedIn(selectToken(store.getState()))) await disableDeviceId({ deviceId });
  } catch {
    const iUser = selectUserId(store.getState());
    crashReporter.report('Failed to deregister for push notifications', JSON.stringify({ iUser }));
  }
  setDeviceToken(undefined);
}
