import * as notifications from 'expo-notifications';

import type { NotificationPermission } from './types';

jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getPermissionsAsync: jest.fn(),
  requestPermissionsAsync: jest.fn(),
  setNotificationChannelAsync: async () => null,
}));

// `jest.setup.js` replaces this module with its web implementation.
const { pushNotifications } = jest.requireActual<typeof import('.')>('.');

it.each<[NotificationPermission, boolean, NotificationPermission]>([
  ['granted', true, 'granted'],
  ['undetermined', true, 'undetermined'],
  // On Android, before the first request and after the first refusal.
  ['denied', true, 'undetermined'],
  ['denied', false, 'denied'],
])('maps "%s" (can ask again: %s) to "%s"', async (status, canAskAgain, permission) => {
  const response = { status, canAskAgain } as notifications.NotificationPermissionsStatus;
  jest.mocked(notifications.getPermissionsAsync).mockResolvedValue(response);
  jest.mocked(notifications.requestPermissionsAsync).mockResolvedValue(response);
  expect(await pushNotifications.getPermission()).toBe(permission);
  expect(await pushNotifications.requestPermission()).toBe(permission);
});
