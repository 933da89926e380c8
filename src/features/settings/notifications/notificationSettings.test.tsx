import { act, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { sendMessage } from '@/store/messages/sendMessage';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';

import { NotificationSettingScreen } from './NotificationSettingScreen';
import { NotificationSettingsScreen } from './NotificationSettingsScreen';

jest.unmock('@/navigation/opening/openRoute');
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/widgets/notifications/PushNotificationNag', () => ({ PushNotificationNag: () => null }));
jest.mock('@/widgets/notifications/NotificationProvider', () => ({
  useNotificationContext: () => ({ shouldNag: false }),
}));

const pages = { notificationSettings: NotificationSettingsScreen, notificationSetting: NotificationSettingScreen };
const screens = {
  '(tabs)/_layout': () => <Stack />,
  '(tabs)/(home)/_layout': () => <Stack />,
  '(tabs)/(home)/notificationSettings': pages.notificationSettings,
  '(tabs)/(home)/notificationSetting': pages.notificationSetting,
  '(tabs)/(profile)/_layout': () => <Stack />,
  '(tabs)/(profile)/profile/notificationSettings': pages.notificationSettings,
  '(tabs)/(profile)/profile/notificationSetting': pages.notificationSetting,
};

let switches: Record<string, boolean>;
let nextResponse: MockResponse | undefined;
let requests: SentRequest[];
let app: ReturnType<typeof renderRouter>;

const getSwitches = () =>
  screen
    .queryAllByRole('switch')
    .filter(({ props }) => props.accessibilityLabel)
    .map(({ props }) => [props.accessibilityLabel, props.accessibilityState.checked]);
const getChanges = () => requests.filter(({ request }) => request.startsWith('put')).map(({ body }) => body);

async function open(initialUrl: string) {
  app = await openScreens(screens, startSlices({ users: () => ({}) }), initialUrl);
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(sendMessage).mockClear();
  switches = { wineInsights: true, wineInsightsPush: true, productTips: true, accountUpdatesPush: false };
  nextResponse = undefined;
  requests = mockApi(({ request, body }) => {
    const planned = nextResponse;
    nextResponse = undefined;
    if (planned) return planned;
    if (request.startsWith('put')) switches = { ...switches, ...JSON.parse(String(body)) };
    return { status: 200, body: switches };
  });
});

it.each([
  ['/notificationSettings', '/notificationSetting'],
  ['/profile/notificationSettings', '/profile/notificationSetting'],
])('changes a switch from %s', async (list, category) => {
  await open(list);
  expect(screen.getAllByText('Push, Email')).toHaveLength(1);
  expect(screen.getAllByText('Email')).toHaveLength(1);
  expect(screen.getAllByText('None')).toHaveLength(7);

  await press('Wine Data and Insights');
  expect(app.getPathname()).toBe(category);
  expect(getSwitches()).toEqual([
    ['Push Notifications', true],
    ['Email Notifications', true],
  ]);
  await press('Push Notifications');
  expect(getChanges()).toEqual(['{"wineInsightsPush":false}']);
  expect(getSwitches()[0]).toEqual(['Push Notifications', false]);
});

const ACCOUNT =
  '/profile/notificationSetting?headerText=Account&descriptionText=About&pushSettingKey=accountUpdatesPush';

it('keeps a switch as it was when the change fails, and refetches it after an empty response', async () => {
  await open(ACCOUNT);
  nextResponse = { status: 500 };
  await press('Push Notifications');
  expect(getSwitches()).toEqual([['Push Notifications', false]]);
  expect(getMessages()).toEqual(['Something went wrong. Please try again.']);
  nextResponse = { status: 204 };
  switches = { ...switches, accountUpdatesPush: true };
  await press('Push Notifications');
  expect(getSwitches()).toEqual([['Push Notifications', true]]);
});

it('shows a change that was saved although its response was lost', async () => {
  await open(ACCOUNT);
  nextResponse = {};
  switches = { ...switches, accountUpdatesPush: true };
  await press('Push Notifications');
  expect(getSwitches()).toEqual([['Push Notifications', true]]);
  expect(getMessages()).toEqual([]);
});

it('accepts settings as numbers or strings', async () => {
  switches = { accountUpdatesPush: '0', wineInsights: 1 } as never;
  await open(`${ACCOUNT}&emailSettingKey=wineInsights`);
  expect(getSwitches()).toEqual([
    ['Push Notifications', false],
    ['Email Notifications', true],
  ]);
});

it.each(['/profile/notificationSettings', ACCOUNT])('offers a retry when %s receives no settings', async (path) => {
  nextResponse = { status: 200, body: {} };
  await open(path);
  expect(getMessages()).toEqual([]);
  await press('Try Again');
  expect(screen.queryByText('Try Again')).toBeNull();
});

it('shows no error about a failed refetch after the member has left the screen', async () => {
  await open('/notificationSettings');
  await press('Wine Data and Insights');
  const resolvers: ((response: MockResponse) => void)[] = [];
  mockApi(() => new Promise((resolve) => void resolvers.push(resolve)));
  await act(async () => router.back());
  await act(async () => {
    router.push(ACCOUNT);
    resolvers[0]!({ status: 500 });
  });
  expect(getMessages()).toEqual([]);
});
