import { isDevice } from 'expo-device';
import {
  AndroidImportance,
  getDevicePushTokenAsync,
  getPermissionsAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';

import type { PushNotifications } from './types';

export const pushNotifications: PushNotifications = {
  isAvailable: isDevice,
  async getPermission() {
    try {
      return (await getPermissionsAsync()).status;
    } catch {
      return 'undetermined';
    }
  },
  async requestPermission() {
    // Android asks the member only once the app has a channel.
    await setNotificationChannelAsync('default', { name: 'Quorvel', importance: AndroidImportance.DEFAULT });
    return (await requestPermissionsAsync()).status;
  },
  async getDeviceToken() {
    const { data } = await getDevicePushTokenAsync();
    return typeof data === 'string' ? data : undefined;
  },
};
