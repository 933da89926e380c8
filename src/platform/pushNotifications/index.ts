import { isDevice } from 'expo-device';
import {
  AndroidImportance,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import type { NotificationPermission, PushNotifications } from './types';

type PermissionResponse = Awaited<ReturnType<typeof getPermissionsAsync>>;

/** Android reports "denied" from the start, before the member was asked. Then the app may still ask. */
const toPermission = ({ status, canAskAgain }: PermissionResponse): NotificationPermission =>
  status === 'denied' && canAskAgain ? 'undetermined' : status;

export const pushNotifications: PushNotifications = {
  isAvailable: isDevice,
  async getPermission() {
    try {
      return toPermission(await getPermissionsAsync());
    } catch {
      return 'undetermined';
    }
  },
  async requestPermission() {
    // Android prompts the member only once the app has a channel.
    await setNotificationChannelAsync('default', { name: 'Quorvel', importance: AndroidImportance.DEFAULT });
    return toPermission(await requestPermissionsAsync());
  },
  async getDeviceToken() {
    const { data } = await getDevicePushTokenAsync();
    return typeof data === 'string' ? data : undefined;
  },
};
