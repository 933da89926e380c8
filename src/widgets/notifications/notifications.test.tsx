import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { track } from '@/analytics/testing/track';
import type { AuthToken } from '@/api/records/session';
import { mockApi } from '@/api/testing/mockApi';
import { pushNotifications } from '@/platform/pushNotifications';
import type { NotificationPermission } from '@/platform/pushNotifications/types';
import { openSystemSettings } from '@/platform/systemSettings';
import {
  selectPushNotificationSettings,
  setPushNotificationDeviceToken,
  setPushNotificationNagSettings,
} from '@/store/preferences/preferencesSlice';
import { loginThunk, logoutThunk } from '@/store/session/sessionThunks';
import { startStore } from '@/store/startStore';
import { store } from '@/store/store';
import { millisPerDay } from '@/utils/isoDates';

import { getStoredDeviceToken } from './deviceToken';
import { shouldNagNow } from './nagSchedule';
import { NotificationProvider, useNotificationContext } from './NotificationProvider';

jest.mock('@/platform/systemSettings', () => ({ openSystemSettings: jest.fn() }));
jest.mock('@/platform/pushNotifications', () => ({
  pushNotifications: {
    isAvailable: true,
    getPermission: jest.fn(),
    requestPermission: jest.fn(),
    getDeviceToken: async () => 'new token',
  },
}));

const wrapper = ({ children }: { children: ReactNode }) => (
  <Provider store={store}>
    <NotificationProvider>{children}</NotificationProvider>
  </Provider>
);

async function start(permission: NotificationPermission, storedToken?: string) {
  jest.mocked(pushNotifications.getPermission).mockResolvedValue(permission);
  store.dispatch(setPushNotificationDeviceToken(storedToken));
  const { result } = renderHook(useNotificationContext, { wrapper });
  await act(() => new Promise((resolve) => setTimeout(resolve, 10)));
  return result;
}

function signIn() {
  const token = { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + 1e6 };
  store.dispatch(loginThunk.fulfilled(token as AuthToken, '', { username: '', password: '' }));
}

const getSelections = () => track.mock.calls.flatMap(([, details]) => details?.selection ?? []);

beforeAll(() => void startStore());

it.each<[NotificationPermission, string | undefined, string | undefined]>([
  ['granted', undefined, 'new token'],
  ['granted', 'old token', 'old token'],
  ['denied', 'old token', undefined],
  ['undetermined', 'old token', undefined],
  ['undetermined', undefined, undefined],
])('permission %s and stored token %s result in the token %s', async (permission, storedToken, expectedToken) => {
  signIn();
  const requests = mockApi(() => ({ status: 200 }));
  const { current } = await start(permission, storedToken);
  expect(current.status).toBe(permission);
  expect(getStoredDeviceToken()).toBe(expectedToken);
  expect(requests.map(({ request }) => request)).toEqual(storedToken && !expectedToken ? ['delete /push/device'] : []);
});

it.each<[NotificationPermission, boolean, string]>([
  ['granted', true, 'granted'],
  ['undetermined', false, 'denied'],
])('requests the permission, which becomes %s', async (permission, isStored, selection) => {
  const { current } = await start('undetermined');
  jest.mocked(pushNotifications.requestPermission).mockResolvedValue(permission);
  await act(async () => expect(await current.turnOnNotifications('auth/accountSetup')).toBe(isStored));
  expect(getSelections()).toEqual([selection]);
});

it('waits for no token: an iPhone that is offline may never get one', async () => {
  const getDeviceToken = jest.spyOn(pushNotifications, 'getDeviceToken').mockReturnValue(new Promise(() => {}));
  jest.mocked(pushNotifications.requestPermission).mockResolvedValue('granted');
  const { current } = await start('granted');
  expect(current.status).toBe('granted');
  await act(async () => expect(await current.turnOnNotifications('auth/accountSetup')).toBe(true));
  getDeviceToken.mockRestore();
});

it('sends no request after a skip, and opens the settings after an earlier denial', async () => {
  jest.mocked(pushNotifications.requestPermission).mockClear();
  const { current } = await start('denied');
  await current.turnOnNotifications('home', { skipped: true });
  expect(openSystemSettings).not.toHaveBeenCalled();
  await current.turnOnNotifications('home');
  expect(openSystemSettings).toHaveBeenCalled();
  expect(pushNotifications.requestPermission).not.toHaveBeenCalled();
  expect(getSelections()).toEqual(['skipped']);
});

it('deletes the token only locally if no member is signed in', async () => {
  store.dispatch(logoutThunk.fulfilled(undefined, ''));
  const requests = mockApi(() => ({ status: 200 }));
  await start('denied', 'old token');
  expect(getStoredDeviceToken()).toBeUndefined();
  expect(requests).toEqual([]);
});

it('pauses the question after each "not now", and drops it after the fifth', async () => {
  const { current } = await start('undetermined');
  store.dispatch(setPushNotificationNagSettings({ lastNagMillis: undefined, dismissCount: 0 }));
  expect(current.shouldNag).toBe(true);
  act(() => current.notNow());
  const settings = selectPushNotificationSettings(store.getState());
  expect(settings).toMatchObject({ dismissCount: 1, lastNagMillis: expect.any(Number) as number });
  expect(shouldNagNow(settings)).toBe(false);

  const isDue = (dismissCount: number, days: number) =>
    shouldNagNow({ dismissCount, lastNagMillis: Date.now() - days * millisPerDay });
  const rests = [7, 30, 90, 180];
  rests.forEach((days, index) => {
    expect([isDue(index + 1, days - 0.001), isDue(index + 1, days)]).toEqual([false, true]);
  });
  expect(isDue(5, 10_000)).toBe(false);
  expect(shouldNagNow({ dismissCount: 3 })).toBe(true);
});
