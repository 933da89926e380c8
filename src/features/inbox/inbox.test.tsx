import { act, fireEvent, screen } from '@testing-library/react-native';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import type { AuthToken } from '@/api/records/session';
import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { ROUTES } from '@/constants/routes';
import { openScreens } from '@/design-system/testing/openScreens';
import { renderWith } from '@/design-system/testing/renderWith';
import { advanceTimers, flushTimers } from '@/design-system/testing/timers';
import { openRoute } from '@/navigation/testing/openRoute';
import { watchConnection } from '@/platform/network';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { fetchMyFriendsThunk } from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { setPushNotificationDeviceToken } from '@/store/preferences/preferencesSlice';
import { loginThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';
import { InAppMessagesProvider } from '@/widgets/inbox/InAppMessagesProvider';
import { IterableProvider } from '@/widgets/inbox/IterableProvider';

import { InAppMessages } from './InAppMessages';
import { InAppMessage } from './message/InAppMessage';

jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn(async () => {}) }));

const TOKEN = 'get /iterable/token';
const LIST = 'get http://localhost:4040/messaging/api/inApp/getMessages';
const OPENED = 'post http://localhost:4040/messaging/api/events/trackInAppOpen';
const CONSUMED = 'post http://localhost:4040/messaging/api/events/inAppConsume';
const DEVICE = 'put /push/device';

type Sample = { title: string; type?: string; link?: string; requesterId?: number; html?: string; read?: boolean };
const toMessage = ({ title, type = IterableInAppMessageType.Default, html, read = true, ...payload }: Sample) => ({
  messageId: title,
  read,
  inboxMetadata: { title, subtitle: '' },
  content: { html, payload: { type, ...payload } },
});

/** Responses by request; all other requests return empty lists. */
let responses: Record<string, (() => MockResponse) | undefined>;
const respondWith = (samples: Sample[]) => () => ({ status: 200, body: { inAppMessages: samples.map(toMessage) } });

async function openInbox(isOpen = true) {
  const requests = mockApi(({ request }) => responses[request]?.() ?? { status: 200, body: [] });
  const token = { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + 1e6 } as AuthToken;
  appStore.dispatch(loginThunk.fulfilled(token, '', { username: '', password: '' }));
  await appStore.dispatch(fetchMyProfileThunk());
  const ui = (isShown: boolean) => (
    <IterableProvider>
      <InAppMessagesProvider>{isShown && <InAppMessages />}</InAppMessagesProvider>
    </IterableProvider>
  );
  const { rerender } = renderWith(appStore, ui(isOpen));
  await flushTimers();
  const count = (name: string) => requests.filter(({ request }) => request === name).length;
  return { requests, count, close: () => rerender(ui(false)) };
}

jest.useFakeTimers();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  responses = {
    'get /my/profile': () => ({ status: 200, body: { iUser: 7, Email: 'ann+wine@example.com' } }),
    [TOKEN]: () => ({ status: 200, body: { token: 'jwt' } }),
    [LIST]: respondWith([]),
  };
});

it('shows that the inbox failed to load, and fetches the missing token and the imports on retry', async () => {
  responses[TOKEN] = () => ({ status: 200, body: {} });
  const { count } = await openInbox();
  expect(screen.getByText('Unable to Retrieve Notifications')).toBeOnTheScreen();
  expect(screen.queryByText("You're all caught up.")).toBeNull();
  expect([count(TOKEN), count(LIST), count('get /my/friends')]).toEqual([1, 0, 1]);

  responses[TOKEN] = () => ({ status: 200, body: { token: 'jwt' } });
  fireEvent.press(screen.getByText('Try Again'));
  await flushTimers();
  expect(screen.getByText("You're all caught up.")).toBeOnTheScreen();
  expect(count('get /bulk-imports/batches')).toBe(2);
});

it('shows that the inbox failed to load even if the service never responds', async () => {
  const never = () => new Promise<MockResponse>(() => {}) as MockResponse;
  Object.assign(responses, { [TOKEN]: never, 'get /my/friends': never });
  await openInbox();
  expect(screen.queryByText('Unable to Retrieve Notifications')).toBeNull();
  await advanceTimers(30_000);
  expect(screen.getByText('Unable to Retrieve Notifications')).toBeOnTheScreen();
});

it('loads failed messages again once the device is online, while the inbox is closed', async () => {
  responses[LIST] = () => ({ status: undefined });
  const { count } = await openInbox(false);
  const setConnection = async (...states: boolean[]) => {
    await act(async () => {
      for (const [report] of jest.mocked(watchConnection).mock.calls) states.forEach(report);
    });
    return count(LIST);
  };
  expect(count(LIST)).toBe(1);
  responses[LIST] = respondWith([]);
  expect(await setConnection(false, true)).toBe(2);
  expect(await setConnection(false, true)).toBe(2);
});

it('shows the messages once the lists of members have loaded, and keeps them while one is retried', async () => {
  responses[LIST] = respondWith([{ title: 'Harvest news' }]);
  let respond = (_: MockResponse) => {};
  responses['get /my/friends'] = () => new Promise<MockResponse>((resolve) => (respond = resolve)) as MockResponse;
  await openInbox();
  expect(screen.queryByText('Harvest news')).toBeNull();
  await act(async () => respond({ status: 200, body: [] }));
  expect(screen.getByText('Harvest news')).toBeOnTheScreen();
  await act(async () => void appStore.dispatch(fetchMyFriendsThunk()));
  expect(screen.getByText('Harvest news')).toBeOnTheScreen();
});

it('fetches the profile on retry if it failed to load at start-up', async () => {
  const { 'get /my/profile': profile } = responses;
  responses['get /my/profile'] = () => ({ status: 500 });
  const { count } = await openInbox();
  expect(screen.getByText('Unable to Retrieve Notifications')).toBeOnTheScreen();
  expect(count('get /my/profile')).toBe(1);
  responses['get /my/profile'] = profile;
  fireEvent.press(screen.getByText('Try Again'));
  await flushTimers();
  expect(screen.getByText("You're all caught up.")).toBeOnTheScreen();
});

it('fetches another token only once when the service rejects the first', async () => {
  responses[LIST] = () => ({ status: 401 });
  const { requests, count } = await openInbox();
  expect([count(TOKEN), count(LIST)]).toEqual([2, 2]);
  expect(requests.findLast(({ request }) => request === LIST)).toMatchObject({
    query: { email: 'ann+wine@example.com', count: 50 },
    headers: { Authorization: 'Bearer jwt', 'Api-Key': '' },
  });
});

it('marks messages as read when the inbox closes, and refreshes even if that fails', async () => {
  responses[LIST] = respondWith([{ title: 'New', read: false }, { title: 'Old' }]);
  responses[OPENED] = () => ({ status: 404 });
  const { count, close } = await openInbox();
  expect(count(OPENED)).toBe(0);
  close();
  await flushTimers();
  expect([count(OPENED), count(LIST)]).toEqual([1, 2]);
});

it('refreshes only after every message was marked, also if one of them is gone', async () => {
  responses[LIST] = respondWith([
    { title: 'Gone', read: false },
    { title: 'New', read: false },
  ]);
  let respond = (_: MockResponse) => {};
  const slow = new Promise<MockResponse>((resolve) => (respond = resolve)) as MockResponse;
  const outcomes = [{ status: 404 }, slow];
  responses[OPENED] = () => outcomes.shift()!;
  const { count, close } = await openInbox();
  close();
  await flushTimers();
  expect([count(OPENED), count(LIST)]).toEqual([2, 1]);
  respond({ status: 200 });
  await flushTimers();
  expect(count(LIST)).toBe(2);
});

it('removes a message that was already dismissed on another device', async () => {
  responses[LIST] = respondWith([{ title: 'Quill', type: IterableInAppMessageType.FriendRequest, requesterId: 106 }]);
  const { count } = await openInbox();
  responses[LIST] = respondWith([]);
  responses[CONSUMED] = () => ({ status: 404 });
  fireEvent.press(screen.getByText('Dismiss'));
  await flushTimers();
  expect(screen.queryByText(/^Quill/)).toBeNull();
  expect(appStore.getState().snackbar.message).toBe('');
  // The list would be hidden while they load.
  expect(count('get /my/friends')).toBe(1);
});

it('keeps showing the inbox after a message could not be dismissed without a connection', async () => {
  responses[LIST] = respondWith([{ title: 'Quill', type: IterableInAppMessageType.FriendRequest, requesterId: 106 }]);
  await openInbox();
  responses['get /my/friends'] = () => new Promise<MockResponse>(() => {}) as MockResponse;
  responses[CONSUMED] = () => ({}) as MockResponse;
  fireEvent.press(screen.getByText('Dismiss'));
  await flushTimers();
  expect(screen.getByText(/^Quill/)).toBeVisible();
});

it('opens only screens of the app, web pages and the body of the message', async () => {
  responses[LIST] = respondWith([
    { title: 'Screen', link: '/user/profile?userId=5', html: '<p>Body</p>' },
    { title: 'Page', link: 'https://example.com/news' },
    { title: 'Body', link: 'intent://pay', html: '<p>Body</p>' },
    { title: 'Link', link: 'forward/profile/103' },
    { title: 'Nothing', link: 'quorvel://home' },
  ]);
  await openInbox();
  expect(screen.getAllByRole('button')).toHaveLength(4);
  fireEvent.press(screen.getByText('Screen'));
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.USER_PROFILE, { userId: '5' });
  await act(async () => fireEvent.press(screen.getByText('Page')));
  expect(openExternalUrl).toHaveBeenCalledWith('https://example.com/news');
  fireEvent.press(screen.getByText('Body'));
  expect(openRoute).toHaveBeenLastCalledWith(ROUTES.IN_APP_MESSAGE, { html: '<p>Body</p>' });
});

it('follows links from the body of a message into the app', async () => {
  const html = encodeURIComponent('<a href="quorvel://user/profile?userId=5">Profile</a>');
  await openScreens({ message: InAppMessage }, appStore, `/message?html=${html}`);
  fireEvent.press(screen.getByText('Profile'), { preventDefault: () => {} });
  expect(openRoute).toHaveBeenLastCalledWith('user/profile', { userId: '5' });
});

it.each([
  ['accepts a friend request', { iBuddyReceived: 1 }, 1, 1],
  ['only dismisses a request that was denied', { iBuddyReceived: 1, iBuddyDeclined: 1 }, 0, 0],
  ['only dismisses a request that was withdrawn', {}, 0, 0],
  ['keeps a request if nothing shows whether it still exists', undefined, 0, 1],
])('%s', async (_, relations, accepted, left) => {
  const member = { iUser: 106, Name: 'Quill' };
  responses[LIST] = respondWith([{ title: 'Quill', type: IterableInAppMessageType.FriendRequest, requesterId: 106 }]);
  responses['get /my/friend_requests'] = () => ({ status: 200, body: [member] });
  responses['get /social/user/106'] = () => (relations ? { status: 200, body: { ...member, ...relations } } : {});
  const { count } = await openInbox();
  fireEvent.press(screen.getByText('Accept'));
  await flushTimers();
  expect(count('post /social/friend')).toBe(accepted);
  expect(screen.queryAllByText(/^Quill/)).toHaveLength(left);
});

it('sends one registration of the device each time its push token is stored', async () => {
  const { count } = await openInbox(false);
  expect(count(DEVICE)).toBe(0);
  for (const times of [1, 2]) {
    act(() => void appStore.dispatch(setPushNotificationDeviceToken('phone')));
    await flushTimers();
    expect(count(DEVICE)).toBe(times);
  }
});
