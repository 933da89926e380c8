import { act, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testStickyFormSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { flushTimers } from '@/design-system/testing/timers';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { manuallyUpdateMyProfile, selectMyProfile, userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';

import { PrivacySettingsScreen } from './PrivacySettingsScreen';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const screens = {
  settings: () => <Button label="Privacy" onPress={() => router.push('/privacySettings')} />,
  privacySettings: PrivacySettingsScreen,
};

const HIDE_COUNT = 'Hide my bottle count from others.';
const REAL_NAME = 'Include my real name in my profile.';

let save: MockResponse;
/** Unless it is set, the service returns the stored profile. */
let profile: MockResponse | undefined;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;
let app: ReturnType<typeof renderRouter>;

const pressSave = () => press(screen.getByTestId(testStickyFormSubmitButton));
/** The first group is that of the cellar. */
const openCellarTo = (level: string) => press(screen.getAllByRole('radio', { name: level })[0]!);
const getChosen = () => screen.queryAllByRole('radio', { checked: true }).map((row) => row.props.accessibilityLabel);
const getSwitch = (name: string) => screen.getAllByRole('switch', { name })[0]!;
const getState = (name: string) => getSwitch(name).props.accessibilityState;
const getSaved = () =>
  requests.filter(({ request }) => request.startsWith('put')).map(({ body }) => JSON.parse(String(body)));

async function open(response: MockResponse, changes: object = {}) {
  const member = { iUser: 3, Browseable: 20, ...changes };
  requests = mockApi(({ request }) => {
    if (request === 'get /my/profile') return profile ?? { status: 200, body: member };
    return request === 'get /settings/privacy' ? response : save;
  });
  store = startSlices({ drafts: draftsSlice.reducer, users: userSlice.reducer });
  store.dispatch(manuallyUpdateMyProfile(member as never));
  app = await openScreens(screens, store, '/settings');
  await press('Privacy');
}

const stored = { GS_AcceptComments: 20, ProfileDisplay: 40, fRealName: 1, HideBottleCount: 1 };

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(sendMessage).mockClear();
  save = { status: 200, body: {} };
  profile = undefined;
});

it('can hide the bottle count only if the cellar is private or limited to friends', async () => {
  await open({ status: 200, body: stored });
  expect(getChosen()).toEqual(['Friends only', 'No one', 'Friends and Followers']);
  expect(getState(HIDE_COUNT)).toEqual({ checked: true, disabled: false });

  await openCellarTo('Everyone');
  expect(getState(HIDE_COUNT)).toEqual({ checked: false, disabled: true });
  await openCellarTo('No one');
  expect(getState(HIDE_COUNT)).toEqual({ checked: false, disabled: false });
  await pressSave();
  expect(getSaved()).toEqual([
    { acceptComments: 20, profileDisplay: 40, browseable: 30, realName: 1, hideBottleCount: 0 },
  ]);
  expect(selectMyProfile(store.getState())).toMatchObject({ Browseable: 30, fHideBottleCount: 0 });
  expect(getMessages()).toEqual(['Successfully updated privacy settings.']);
  expect(app.getPathname()).toBe('/settings');
});

it('does not hide the count automatically when the cellar becomes more private', async () => {
  await open({ status: 200, body: stored }, { Browseable: 10 });
  await openCellarTo('Friends only');
  expect(getState(HIDE_COUNT)).toEqual({ checked: false, disabled: false });
});

it('keeps the choices after a failed save, until they are reset', async () => {
  save = { status: 500 };
  await open({ status: 200, body: stored });
  await openCellarTo('Everyone');
  await press(getSwitch(REAL_NAME));
  await pressSave();
  expect(getMessages()).toEqual(['There was an error saving.']);
  expect(getChosen()[0]).toBe('Everyone');
  await press('Reset');
  expect(getChosen()[0]).toBe('Friends only');
  expect(getState(HIDE_COUNT)).toEqual({ checked: true, disabled: false });
  expect(getState(REAL_NAME)).toEqual({ checked: true, disabled: false });
});

it('restores the choices if the save fails after the screen has closed', async () => {
  await open({ status: 200, body: stored });
  await openCellarTo('Everyone');
  let respond = (_: MockResponse) => {};
  mockApi(({ request }) =>
    request.startsWith('put')
      ? new Promise((resolve) => (respond = resolve))
      : { status: 200, body: { ...stored, iUser: 3, Browseable: 20 } },
  );
  await pressSave();
  act(() => router.back());
  await act(async () => respond({ status: 400 }));
  await flushTimers();
  await press('Privacy');
  expect(getChosen()[0]).toBe('Everyone');
  act(() => router.back());
  await flushTimers();
  await press('Privacy');
  expect(getChosen()[0]).toBe('Friends only');
});

it.each<[string, MockResponse]>([
  ['no response', {}],
  ['an empty record', { status: 200, body: {} }],
])('offers a retry instead of a form after %s', async (_, response) => {
  await open(response);
  expect(screen.queryByTestId(testStickyFormSubmitButton)).toBeNull();
  expect(screen.getByText('Try Again')).toBeOnTheScreen();
  expect(getMessages()).toEqual([]);
});

it.each<[string, MockResponse, chosen: string[]]>([
  [
    'a part of the settings',
    { status: 200, body: { ProfileDisplay: '30' } },
    ['Friends only', 'Friends only', 'All registered users'],
  ],
  [
    'an unknown level',
    { status: 200, body: { ...stored, ProfileDisplay: 15 } },
    ['Friends only', 'Friends and Followers'],
  ],
])('shows a form after receiving %s', async (_, response, chosen) => {
  await open(response);
  expect(getChosen()).toEqual(chosen);
});

it('keeps a cellar closed that was closed on another device', async () => {
  profile = { status: 200, body: { iUser: 3, Browseable: 30 } };
  await open({ status: 200, body: stored }, { Browseable: 0 });
  await press(getSwitch(REAL_NAME));
  await pressSave();
  expect(getSaved()).toMatchObject([{ browseable: 30, hideBottleCount: 1 }]);
});

it('shows no form while the visibility of the cellar is unknown', async () => {
  profile = {};
  await open({ status: 200, body: stored }, { iUser: undefined });
  expect(screen.queryByTestId(testStickyFormSubmitButton)).toBeNull();
  profile = { status: 200, body: { iUser: 3, Browseable: 30 } };
  await press('Try Again');
  expect(getChosen()[0]).toBe('No one');
});

it('keeps an unknown visibility of the cellar', async () => {
  profile = {};
  await open({ status: 200, body: stored }, { iUser: undefined });
  profile = { status: 200, body: { iUser: 3, Browseable: 25 } };
  await press('Try Again');
  expect(getChosen()).toEqual(['No one', 'Friends and Followers']);
  await pressSave();
  expect(getSaved()[0]).toMatchObject({ browseable: 25 });
});
