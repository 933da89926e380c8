import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import type { AuthToken } from '@/api/records/session';
import { mockApi } from '@/api/testing/mockApi';
import { renderWith } from '@/design-system/testing/renderWith';
import { sendMessage } from '@/store/messages/sendMessage';
import { loginThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';
import { getMessages } from '@/store/testing/sentMessages';

import { RequestAccountRemovalScreen } from './RequestAccountRemovalScreen';

jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

it.each([
  ['signs the member out once the request was sent', 200, 'Successfully submitted request.', false],
  ['keeps the member signed in after a failure', 500, 'There was an error submitting your request.', true],
])('%s', async (_, status, message, isSignedIn) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const token = { access_token: 'access', refresh_token: 'refresh', expires_at: Date.now() + 1e6 } as AuthToken;
  appStore.dispatch(loginThunk.fulfilled(token, '', { username: 'ann', password: '' }));
  const requests = mockApi(() => ({ status, body: {} }));
  renderWith(appStore, <RequestAccountRemovalScreen />);
  fireEvent.changeText(screen.getByLabelText('Reason for leaving'), 'Moving on');
  fireEvent.press(screen.getByText('Request Account Removal'));
  await waitFor(() => expect(sendMessage).toHaveBeenCalled());
  expect(getMessages()).toEqual([message]);
  expect(requests[0]).toMatchObject({ request: 'post /support/account_removal', body: '{"comment":"Moving on"}' });
  expect(!!appStore.getState().auth.token).toBe(isSignedIn);
});
