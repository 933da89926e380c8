import type { NotificationPermission, PushNotifications } from './types';

const toPermission = (permission: NotificationPermission | 'default'): NotificationPermission =>
  permission === 'default' ? 'undetermined' : permission;

const isAvailable = 'Notification' in globalThis;

/** A browser can ask for the permission, but has no push token: tests set one. */
export const pushNotifications: PushNotifications = {
  isAvailable,
  getPermission: async () => (isAvailable ? toPermission(Notification.permission) : 'undetermined'),
  requestPermission: async () => (isAvailable ? toPermission(await Notification.requestPermission()) : 'undetermined'),
  getDeviceToken: async () => (globalThis as { pushToken?: string }).pushToken,
};
