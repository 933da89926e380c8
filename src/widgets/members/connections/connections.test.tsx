import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';

import { track } from '@/analytics/testing/track';
import { connectToService } from '@/api/testing/connectToService';
import { mockApi } from '@/api/testing/mockApi';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { renderWith } from '@/design-system/testing/renderWith';
import * as thunks from '@/store/members/connectionThunks';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { userProfile } from '@/store/members/userProfileSlice';
import { userSlice } from '@/store/members/usersSlice';
import { sendMessage } from '@/store/messages/sendMessage';
import { startSlices } from '@/store/testing/startSlices';

import { FollowButton } from './FollowButton';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/navigation/currentRoute/useAppPathName', () => ({ useAppPathName: () => '/user/profile' }));

const lastMessage = () => jest.mocked(sendMessage).mock.lastCall?.[0];
const Button = withConfirmationModal(FollowButton);

/** Opens a member's profile as `viewer`, by default the built-in member. */
async function openProfile(userId: number, viewer?: string) {
  const { requests } = await connectToService(viewer);
  const store = startSlices({ users: userSlice.reducer, userProfile: userProfile.reducer });
  await store.dispatch(fetchMyProfileThunk()).unwrap();
  await store.dispatch(thunks.fetchUserProfileThunk(userId)).unwrap();
  renderWith(store, <Button userId={userId} username="Odo" />);
  requests.length = 0;
  return requests;
}

const button = () => within(screen.getByTestId('button'));
const press = (name: string) => act(async () => fireEvent.press(screen.getAllByText(name).at(-1)!));

async function choose(option: string) {
  fireEvent.press(screen.getByTestId('button'));
  await press(option);
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.mocked(sendMessage).mockClear();
  track.mockClear();
});

it.each([
  [103, 'Friends', ['Follow', 'Unfriend user', 'Block']],
  [104, 'Following', ['Unfollow this user', 'Send a friend request', 'Block']],
  [108, 'Requested', ['Follow', 'Cancel friend request', 'Block']],
  [109, 'Follow', ['Follow', 'Send a friend request', 'Unblock this user']],
])('member %i: the button says "%s", its menu offers %j', async (userId, label, options) => {
  await openProfile(userId);
  expect(button().getByText(label)).toBeOnTheScreen();
  fireEvent.press(screen.getByTestId('button'));
  for (const option of options) expect(screen.getAllByText(option).length).toBeGreaterThan(0);
});

const choices: [
  string,
  number,
  needsConfirmation: boolean,
  success: string,
  failure: string,
  event: string | undefined,
][] = [
  ['Follow', 105, false, 'You are following Odo.', 'There was an error following Odo.', 'follow user'],
  [
    'Unfollow this user',
    104,
    false,
    'You have unfollowed Odo.',
    'There was an error unfollowing Odo.',
    'unfollow user',
  ],
  [
    'Send a friend request',
    105,
    false,
    'You have sent a friend request to Odo.',
    'There was an error sending a friend request to Odo.',
    'friend user',
  ],
  [
    'Send a friend request',
    106,
    false,
    "You accepted Odo's friend request.",
    'There was an error accepting a friend request from Odo.',
    'friend user',
  ],
  [
    'Unfriend user',
    103,
    true,
    'You have disconnected from Odo.',
    'There was an error disconnecting from Odo.',
    'unfriend user',
  ],
  ['Block', 104, true, 'You have muted Odo.', 'There was an error muting Odo.', undefined],
  ['Unblock this user', 109, false, 'You have unmuted Odo.', 'There was an error unmuting Odo.', undefined],
];

it.each(choices)(
  '"%s" changes the connection to member %i and shows the result',
  async (option, userId, needsConfirmation, success, failure, event) => {
    await openProfile(userId);
    const label = button().getByText(/^[A-Z][a-z]+$/).props.children;

    const requests = mockApi(() => ({ status: 500 }));
    await choose(option);
    if (needsConfirmation) await press('Continue');
    await waitFor(() => expect(lastMessage()).toEqual({ type: 'error', position: 'top', message: failure }));
    expect(requests.map(({ request }) => request).slice(1)).toEqual([`get /social/user/${userId}`]);
    expect(screen.queryByText('Continue')).toBeNull();
    expect(button().getByText(label)).toBeOnTheScreen();

    mockApi(() => ({ status: 200, body: {} }));
    await choose(option);
    if (needsConfirmation) await press('Continue');
    await waitFor(() => expect(lastMessage()).toEqual({ type: 'info', position: 'top', message: success }));
    const events = track.mock.calls.filter(([, properties]) => properties.entity === 'user');
    expect(events).toEqual(event ? [[event, { category: 'social', entity: 'user', action: event.split(' ')[0] }]] : []);
  },
);

it.each(['Unfriend user', 'Block'])('"%s" can be cancelled', async (option) => {
  const requests = await openProfile(103);
  await choose(option);
  await press('Cancel');
  expect(screen.queryByText('Continue')).toBeNull();
  expect(requests).toEqual([]);
});

it('requires a verified e-mail address, and resends the verification e-mail', async () => {
  const requests = await openProfile(103, 'freshcork');
  fireEvent.press(screen.getByTestId('button'));
  expect(screen.queryByText('Block')).toBeNull();
  expect(lastMessage()).toMatchObject({
    message: 'Verify your email address to complete this action.',
    timeout: 10_000,
    action2: { text: 'Resend' },
  });
  lastMessage()?.action2?.event();
  await waitFor(() => expect(lastMessage()).toMatchObject({ message: 'Verification email has been sent!' }));
  expect(requests.map(({ request }) => request)).toEqual(['post /users/email/resend_verification']);
});
