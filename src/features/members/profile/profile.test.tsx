import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import type { MemberSummary } from '@/api/records/member';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { renderWith } from '@/design-system/testing/renderWith';
import { openRoute } from '@/navigation/testing/openRoute';
import { selectScope } from '@/store/collection/cellarSelectors';
import { cellarSlice, setScope } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { fetchMyFollowersThunk } from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { upsertProfiles, userProfile } from '@/store/members/userProfileSlice';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { startSlices } from '@/store/testing/startSlices';

import { generateBioText } from './generateBioText';
import { MyProfileScreen } from './MyProfileScreen';
import { NameLocationUserSince } from './NameLocationUserSince';
import { UserProfileScreen } from './UserProfileScreen';

let mockParams = {};
const mockNavigate = jest.fn();
jest.mock('expo-router/react-navigation', () => ({
  ...jest.requireActual('expo-router/react-navigation'),
  useRoute: () => ({ params: mockParams }),
}));
jest.mock('expo-router', () => ({
  useNavigation: () => ({ setOptions: jest.fn(), navigate: mockNavigate }),
  useNavigationContainerRef: () => ({ getRootState: () => undefined }),
  usePathname: () => '/user/profile',
  useRouter: () => ({}),
}));

const start = () =>
  startSlices({ users: userSlice.reducer, userProfile: userProfile.reducer, mycellar: cellarSlice.reducer });

const press = (text: string) => act(async () => fireEvent.press(screen.getAllByText(text).at(-1)!));
const isShown = (text: string | RegExp) => screen.queryAllByText(text).length > 0;

async function openMember(userId: number) {
  const store = start();
  await store.dispatch(fetchMyProfileThunk()).unwrap();
  mockParams = { userId: String(userId) };
  renderWith(store, <UserProfileScreen />);
  await waitFor(() => expect(screen.getByText('Community')).toBeOnTheScreen());
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  [track, openRoute, mockNavigate].forEach((mock) => mock.mockClear());
});

const NOBODY = 'This user has disabled access to their cellar.';
const FRIENDS = 'This user has disabled public access to their cellar. Connect as a friend to request access.';

it.each([
  ['2014-12-31T23:59:59', 'Since 2014'],
  ['', `Since ${new Date().getFullYear()}`],
  ['0000-00-00T00:00:00', undefined],
])('reads the year of a sign-up on "%s"', (signedUp, shown) => {
  renderWith(start(), <NameLocationUserSince isPublic name="mirelda" signedUp={signedUp} />);
  expect(screen.queryByText(/Since/)?.props.children).toBe(shown);
});

it.each([
  ['an open profile', 102, { photo: true, place: 'Seattle, Washington, United States', bottles: '120', wall: '' }],
  ['a hidden profile', 110, { photo: false, place: '', bottles: 'unknown', wall: NOBODY }],
  ['hidden counts', 113, { photo: true, place: 'Kinsale, Ireland', bottles: 'unknown', wall: '' }],
  ['a cellar for friends only', 111, { photo: false, place: 'Lyon, France', bottles: 'unknown', wall: FRIENDS }],
  [
    'a private cellar',
    116,
    { photo: false, place: 'Astoria, Oregon, United States', bottles: 'unknown', wall: NOBODY },
  ],
])('shows only what the member allows: %s', async (_, userId, { photo, place, bottles, wall }) => {
  await connectToService();
  await openMember(userId);
  expect(screen.queryAllByLabelText('profile image')).toHaveLength(Number(photo));
  expect(isShown(place || "This member's profile is not public")).toBe(true);
  expect(isShown(/^Since/)).toBe(!!place);
  expect(screen.getByLabelText(`${bottles} bottles in cellar`)).toBeOnTheScreen();
  expect([NOBODY, FRIENDS].filter(isShown)).toEqual(wall ? [wall] : []);

  await press('In Cellar');
  const opened = [['user/collection', { userId: String(userId), scope: 'cellar' }]];
  expect(openRoute.mock.calls).toEqual(wall ? [] : opened);
});

it('closes the cellar for friends as soon as the friendship ends', async () => {
  await connectToService();
  await openMember(103);
  expect(isShown(FRIENDS)).toBe(false);
  await act(async () => fireEvent.press(screen.getAllByText('Friends')[0]!));
  await press('Unfriend user');
  await press('Continue');
  await waitFor(() => expect(isShown(FRIENDS)).toBe(true));
});

it('shows the notice of a pending friend request above that of a blocked account', async () => {
  const { member } = await connectToService();
  await member.send('POST', '/social/ignore', { iUser: 108 });
  await openMember(108);
  const notices = screen.getAllByText(/this user/).map(({ props }) => props.children);
  expect(notices).toEqual([
    'Your friend request with this user is pending.',
    'You have muted and blocked this user account.',
  ]);
});

const ann = { iUser: 7, Name: 'Ann', City: 'Cork' };

it.each<[string, object[], MockResponse, string[]]>([
  ['a 404', [], { status: 404, body: { error: 'not_found' } }, ['This member could not be found.', 'Go Back']],
  ['a failed request', [], {}, ['Unable to Retrieve Profile', 'Try Again']],
  ['a failed request for a member from a list', [ann], {}, ['Ann', 'Cork', 'Try Again']],
])('shows an error for %s', async (_, cached, response, texts) => {
  mockApi(() => response);
  const store = start();
  store.dispatch(upsertProfiles(cached as (typeof ann)[]));
  mockParams = { userId: '7' };
  renderWith(store, <UserProfileScreen />);
  await waitFor(() => expect(texts.every(isShown)).toBe(true));
  // Shows nothing that the list didn't contain.
  expect(isShown(/Since|Followers|disabled/)).toBe(false);
});

it("links the rows of the member's own profile to their screens", async () => {
  await connectToService();
  const store = start();
  store.dispatch(setScope('purchased'));
  await store.dispatch(fetchMyProfileThunk()).unwrap();
  renderWith(store, <MyProfileScreen />);
  await waitFor(() => expect(screen.getByText('You have a pending friend request.')).toBeOnTheScreen());

  const rows = ['Comments', 'Friends', 'Following', 'Followers', 'Pending Delivery', 'My Charts', 'Edit'];
  for (const row of [...rows, 'You have a pending friend request.']) await press(row);
  expect(openRoute.mock.calls).toEqual([
    ['profile/myActivities', { initialTab: 'COMMENTS' }],
    ['profile/social', undefined],
    ['profile/social', { initialTab: 'FOLLOWING' }],
    ['profile/social', { initialTab: 'FOLLOWERS' }],
    ['scope', { previousScreen: 'profile/my', title: 'pending list' }],
    ['profile/myCharts'],
    ['profile/editProfile'],
    ['profile/social', { initialTab: 'FRIENDS' }],
  ]);
  expect(selectScope(store.getState())).toBe('pending');

  fireEvent.press(screen.getByLabelText(/bottles in cellar/));
  expect(mockNavigate).toHaveBeenCalledWith('(collection)', { pop: true });
  const reported = track.mock.calls.filter(([event]) => event === 'press row').map(([, { label }]) => label);
  expect(reported).toEqual(['Comments', 'Friends', 'Following', 'Followers', 'CellarScope: pending', 'Cellar']);
});

it('shows the number of loaded followers in both places, not the older one of the profile', async () => {
  await connectToService();
  const store = start();
  await store.dispatch(fetchMyProfileThunk()).unwrap();
  renderWith(store, <MyProfileScreen />);
  const followers = Array.from({ length: 31 }, (_, index) => ({ iUser: 500 + index, Name: '' }) as MemberSummary);
  act(() => void store.dispatch(fetchMyFollowersThunk.fulfilled(followers, '')));
  await waitFor(() => expect(screen.getByText('You have a pending friend request.')).toBeOnTheScreen());
  expect(screen.getAllByText('31')).toHaveLength(2);
});

it('keeps showing 0 bottles while an empty collection is refetched', async () => {
  mockApi(() => ({ status: 200, body: { Results: [] } }));
  const store = start();
  await store.dispatch(fetchBottlesThunk());
  store.dispatch(manuallyUpdateMyProfile(ann));
  renderWith(store, <MyProfileScreen />);
  const { length } = screen.getAllByText('0');
  act(() => void store.dispatch(fetchBottlesThunk.pending('')));
  expect(screen.getAllByText('0')).toHaveLength(length);
});

it('joins biography, region and wine into one text', () => {
  const captions = { favoriteRegionMessage: 'Region:', dreamWineMessage: 'Wine:' };
  const write = (biography: string, favoriteRegion: string, dreamWine: string) =>
    generateBioText({ ...captions, biography, favoriteRegion, dreamWine });
  expect(write('\nHello\r\n\r\n', 'Mosel', 'Port')).toBe('Hello\n\n[b]Region:[/b] Mosel\n[b]Wine:[/b] Port\n');
  expect(write('', '', 'Port')).toBe('[b]Wine:[/b] Port\n');
  expect(write('', '', '')).toBe('');
});
