import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';

import { mockApi, type MockResponse, type SentRequest } from '@/api/testing/mockApi';
import { testStickyFormSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { openScreens, press } from '@/design-system/testing/openScreens';
import { dropdownSlice } from '@/store/collection/dropdownSlice';
import { draftsSlice } from '@/store/drafts/draftsSlice';
import { manuallyUpdateMyProfile, selectMyProfile, userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { getMessages } from '@/store/testing/sentMessages';
import { startSlices } from '@/store/testing/startSlices';

import { EditProfile } from './EditProfile';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const screens = {
  home: () => <Button label="Edit" onPress={() => router.push('/editProfile')} />,
  editProfile: EditProfile,
};

const PROFILE = {
  iUser: 3,
  Name: 'Ada',
  isEmailValid: true,
  Country: 'Ireland',
  Province: 'Your current province',
  City: 'Your current city',
  FavoriteRegion: 'Mosel',
  DreamWine: '',
  Biography: 'It&#8217;s me',
};

let save: MockResponse;
let reload: MockResponse;
let requests: SentRequest[];
let store: ReturnType<typeof startSlices>;
let app: ReturnType<typeof renderRouter>;

const pressSave = () => press(screen.getByTestId(testStickyFormSubmitButton));
const field = (title: string) => screen.getByLabelText(`${title} input`);
const type = (title: string, text: string) => act(() => void fireEvent.changeText(field(title), text));
const getSaved = () =>
  requests.filter(({ request }) => request === 'put /my/profile').map(({ body }) => JSON.parse(String(body)));

async function open(profile: object = {}) {
  store = startSlices({
    drafts: draftsSlice.reducer,
    dropdown: dropdownSlice.reducer,
    users: userSlice.reducer,
  });
  store.dispatch(manuallyUpdateMyProfile({ ...PROFILE, ...profile }));
  app = await openScreens(screens, store);
  await press('Edit');
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(sendMessage).mockClear();
  save = { status: 200, body: { iUser: 3 } };
  reload = {};
  requests = mockApi(({ request }) => {
    if (request === 'get /countries') return { status: 200, body: [{ Country: 'Ireland' }] };
    return request.startsWith('put') ? save : reload;
  });
});

const texts = {
  country: 'Ireland',
  province: '',
  city: '',
  favoriteRegion: 'Mosel',
  dreamWine: '',
  biography: 'It’s me',
};

it('removes placeholders, saves all texts, and keeps them even if the profile fails to reload', async () => {
  // The profile loaded at start-up is older than a change made on the website.
  reload = { status: 200, body: { ...PROFILE, FavoriteRegion: 'Saar' } };
  await open();
  reload = {};
  expect(field('City')).toHaveProp('value', '');
  type('Dream Wine', 'Port');
  await pressSave();
  expect(getSaved()).toEqual([{ ...texts, favoriteRegion: 'Saar', dreamWine: 'Port' }]);
  expect(getMessages()).toEqual(['Successfully updated profile!']);
  expect(selectMyProfile(store.getState())).toMatchObject({ DreamWine: 'Port', City: '' });
  expect(app.getPathname()).toBe('/home');
});

it('saves the profile again when the first response is lost', async () => {
  await open();
  type('City', 'Cork');
  const responses: MockResponse[] = [{}, save];
  requests = mockApi(({ request }) => (request.startsWith('put') ? responses.shift()! : reload));
  await pressSave();
  expect(getSaved()).toEqual(Array(2).fill({ ...texts, city: 'Cork' }));
  expect(getMessages()).toEqual(['Successfully updated profile!']);
});

const createErrorBody = (...params: string[]) => ({
  error: 'bad_request',
  error_data: Object.fromEntries(params.map((param) => [param, { param, msg: `Bad ${param}` }])),
});

it.each<[string, MockResponse, fields: string[], snackbars: number]>([
  ['two fields', { status: 400, body: createErrorBody('city', 'dreamWine') }, ['Bad city', 'Bad dreamWine'], 0],
  ['a field and something else', { status: 400, body: createErrorBody('city', 'zodiac') }, ['Bad city'], 1],
  ['no field', { status: 400, body: createErrorBody() }, [], 1],
  ['all of it', { status: 500, body: { error: 'server_error' } }, [], 1],
  ['nothing, but does not respond', {}, [], 1],
])('keeps the form when the service rejects %s', async (_, response, errors, snackbars) => {
  save = response;
  await open();
  type('City', 'Cork');
  await pressSave();
  for (const error of errors) expect(screen.getByText(error)).toBeOnTheScreen();
  expect(getMessages()).toEqual(Array(snackbars).fill('Unable to save. Please try again.'));
  expect(field('City')).toHaveProp('value', 'Cork');

  // Rejected fields can't be sent again unchanged; any change will do.
  const before = getSaved().length;
  await pressSave();
  expect(getSaved()).toHaveLength(errors.length ? before : 2 * before);
  type('City', 'Cobh');
  expect(screen.queryByText('Bad city')).toBeNull();
  save = { status: 200, body: {} };
  await pressSave();
  expect(app.getPathname()).toBe('/home');
});

it('asks before leaving only if changes would be lost', async () => {
  await open();
  type('City', 'Cork');
  await press(screen.getByLabelText('close'));
  await press('Return to Finish');
  expect(field('City')).toHaveProp('value', 'Cork');
  type('City', '');
  await press(screen.getByLabelText('close'));
  expect(app.getPathname()).toBe('/home');
});

it('lets the member leave while the profile is being saved, and restores rejected texts', async () => {
  await open();
  let respond = (_: MockResponse) => {};
  mockApi(({ request }) =>
    request.startsWith('put') ? new Promise((resolve) => (respond = resolve)) : { status: 200, body: [] },
  );
  type('City', 'Cork');
  await pressSave();
  await press(screen.getByLabelText('close'));
  expect(app.getPathname()).toBe('/home');
  await act(async () => respond({ status: 400, body: createErrorBody('city') }));
  expect(getMessages()).toEqual(['Unable to save. Please try again.']);
  await press('Edit');
  expect(field('City')).toHaveProp('value', 'Cork');
});

it('offers to resend the verification e-mail to members without a verified address', async () => {
  await open({ isEmailValid: false });
  expect(screen.queryByTestId(testStickyFormSubmitButton)).toBeNull();
  await press(screen.getAllByText('Resend Email').at(-1)!);
  expect(getMessages()).toEqual(['Something went wrong. Please try again.']);
  reload = { status: 200, body: {} };
  await press(screen.getAllByText('Resend Email').at(-1)!);
  await press('Back to Profile');
  expect(app.getPathname()).toBe('/home');
});
