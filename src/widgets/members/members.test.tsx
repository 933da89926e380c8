import '@/navigation/testing/mockRouter';

import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { NavigationContext } from 'expo-router/react-navigation';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';

import { track } from '@/analytics/testing/track';
import { mockApi } from '@/api/testing/mockApi';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { renderWith } from '@/design-system/testing/renderWith';
import { openedScreen } from '@/navigation/testing/expoRouter';
import { openRoute } from '@/navigation/testing/openRoute';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { followUserThunk, friendUserThunk } from '@/store/members/connectionThunks';
import { userProfile } from '@/store/members/userProfileSlice';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
// Analytics events contain totals of the collection, which are read from the app's store.
import '@/store/testing/appStore';
import { startSlices } from '@/store/testing/startSlices';

import { ProfileSearchHeader } from './ProfileSearchHeader';
import { ProfileTile } from './ProfileTile';
import { SocialCard } from './SocialCard';
import { WhenMemberLoaded } from './WhenMemberLoaded';

jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => jest.fn() }));

openedScreen.pathname = '/home';

const [ME, ANN] = [7, 8];
const ann = { iUser: ANN, Name: 'ann', ProfilePhotoUrl: null, Notes: 0, Bottles: 0 };

function startStore() {
  const store = startSlices({
    users: userSlice.reducer,
    userProfile: userProfile.reducer,
    mycellar: cellarSlice.reducer,
  });
  store.dispatch(manuallyUpdateMyProfile({ iUser: ME, isEmailValid: true }));
  return store;
}

const Tile = withConfirmationModal(ProfileTile);
const showTile = (props: Partial<ComponentProps<typeof ProfileTile>>, store = startStore()) =>
  renderWith(store, <Tile {...ann} {...props} />);

it.each([
  [{ City: 'Seattle', Country: 'United States', Notes: 1 }, ['Seattle, USA', '1 Review']],
  [{ City: 'Your current city', Country: 'Norway', Notes: 1200 }, ['Norway', '1.2K Reviews']],
  [{}, ['0 Reviews']],
])('a tile for %j shows %j', (member, texts) => {
  showTile(member);
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
});

it.each([
  ['follow', undefined, 'Follow'],
  ['follow', followUserThunk.fulfilled(ann, '', { userId: ANN, name: 'ann' }), 'Following'],
  ['friend', undefined, 'Add Friend'],
  ['friend', friendUserThunk.fulfilled(ann, '', { userId: ANN }), 'Requested'],
] as const)('the %s button of a tile, after %j, says %s', (type, change, text) => {
  const store = startStore();
  if (change) store.dispatch(change);
  showTile({ type }, store);
  const button = screen.getByLabelText(/follow this member$/);
  expect(within(button).getByText(text)).toBeOnTheScreen();
  expect(button).toHaveAccessibleName(new RegExp(`^${text}`, 'i'));
});

it("opens another member's profile, and the member's own in its tab", () => {
  const analyticsMeta = { screen_name: 'activityLanding', category: 'social' };
  showTile({ analyticsMeta });
  fireEvent.press(screen.getByText('ann'));
  expect(openRoute).toHaveBeenCalledWith('user/profile', { userId: '8' });
  expect(track).toHaveBeenCalledWith('press user card', expect.objectContaining({ ...analyticsMeta, iUser: ANN }));

  renderWith(startStore(), <SocialCard name="me" userId={ME} />);
  fireEvent.press(screen.getByText('me'));
  expect(openRoute).toHaveBeenCalledWith('profile/my');
});

it.each([
  [{ notes: 1234 }, '1.2K Reviews'],
  [{ notes: 1234, information: '12 Reviews' }, '12 Reviews'],
])('a card in a list with %j says %s', (props, text) => {
  renderWith(startStore(), <SocialCard name="ann" userId={ANN} {...props} />);
  expect(screen.getByText(/Reviews/)).toHaveTextContent(text);
});

it('passes on the typed text, and an empty one once the field is cleared', () => {
  const onChangeQuery = jest.fn();
  renderWith(startStore(), <ProfileSearchHeader onChangeQuery={onChangeQuery} placeholder="Search" title="ann" />);
  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'rioja');
  fireEvent.press(screen.getByLabelText('clear search'));
  expect(onChangeQuery.mock.calls).toEqual([['rioja'], ['']]);
  expect(screen.getByPlaceholderText('Search').props.value).toBe('');
});

it('fetches a missing profile only when a prerendered screen is opened', async () => {
  const requests = mockApi(() => ({ status: 200, body: { iUser: ME } }));
  const screenAhead = { isFocused: () => false, addListener: jest.fn(() => () => {}) };
  renderWith(
    startSlices({ users: userSlice.reducer }),
    <NavigationContext value={screenAhead as never}>
      <WhenMemberLoaded>
        <Text>Settings</Text>
      </WhenMemberLoaded>
    </NavigationContext>,
  );
  await act(async () => {});
  expect(requests).toEqual([]);

  screenAhead.isFocused = () => true;
  act(() => screenAhead.addListener.mock.calls.forEach(([, onChange]: unknown[]) => (onChange as () => void)()));
  expect(await screen.findByText('Settings')).toBeOnTheScreen();
});
