import { act, renderHook } from '@testing-library/react-native';

import { IntlForTests } from '@/localisation/IntlForTests';
import { openExternalUrl } from '@/platform/openExternalUrl';
import { fetchWebSignInToken } from '@/platform/webSignIn';
import { sendMessage } from '@/store/messages/sendMessage';

import { useLinking } from './useLinking';

let mockProfile = {};
jest.mock('@/platform/openExternalUrl', () => ({ openExternalUrl: jest.fn(async () => {}) }));
jest.mock('@/platform/webSignIn', () => ({ fetchWebSignInToken: jest.fn(async () => 'token') }));
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));
jest.mock('@/store/members/usersSlice', () => ({
  ...jest.requireActual<object>('@/store/members/usersSlice'),
  selectMyProfile: () => mockProfile,
}));

const page = 'http://localhost:4040/web/m/terms';

async function open(link: string) {
  const { result } = renderHook(useLinking, { wrapper: IntlForTests });
  await act(() => result.current.openUrl(link));
  return jest.mocked(openExternalUrl).mock.calls[0]?.[0];
}

beforeEach(() => {
  mockProfile = { iUser: 1, Name: 'Ann', PWHash: 'hash' };
});

it('opens a page of the service with the member signed in', async () => {
  expect(await open(page)).toBe('http://localhost:4040/web/m/v2/signin/sso?token=token&redir=%2Fm%2Fterms%3Fmp%3Drna');
  expect(fetchWebSignInToken).toHaveBeenCalledWith({ name: 'Ann', passwordHash: 'hash' });
});

it.each([
  ['without a profile', () => (mockProfile = {})],
  ['without a token', () => jest.mocked(fetchWebSignInToken).mockResolvedValueOnce(undefined)],
  ['when the token request fails', () => jest.mocked(fetchWebSignInToken).mockRejectedValueOnce(new Error('Offline'))],
])('opens the plain page %s', async (_, prepare) => {
  prepare();
  expect(await open(page)).toBe(page);
});

it('shows an error for a link that fails to open, and for an unsupported scheme without opening it', async () => {
  expect(await open('intent://pay#Intent;end')).toBeUndefined();
  jest.mocked(openExternalUrl).mockRejectedValueOnce(new Error('No browser'));
  await open('https://shop.example/');
  expect(sendMessage).toHaveBeenCalledTimes(2);
  expect(sendMessage).toHaveBeenCalledWith({ type: 'error', message: 'Unable to open link' });
});
