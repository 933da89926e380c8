import type { AuthToken } from '@/api/records/session';

import { addBufferToExpireAt, authSlice } from './authSlice';
import { checkTransitionTokenThunk, loginThunk, refreshAuthTokenThunk } from './sessionThunks';

const token: AuthToken = {
  access_token: 'access',
  refresh_token: 'refresh',
  token_type: 'Bearer',
  expires_in: 86400,
  expires_at: 1_700_000_000_000,
};
const signedIn = { status: 'succeeded' as const, token };
const credentials = { username: 'ann', password: 'secret' };

it('expires a token 59 seconds early', () => {
  expect(addBufferToExpireAt(token).expires_at).toBe(1_699_999_941_000);
  const withText = { ...token, expires_at: '1700000000000' as unknown as number };
  expect(addBufferToExpireAt(withText).expires_at).toBe(1_699_999_941_000);
});

it.each([
  ['an accepted sign-in', token, { status: 'succeeded', error: undefined }],
  ['a rejection with a success status', { ...token, error_description: 'Gone' }, { status: 'failed', error: 'Gone' }],
  ['a malformed response', 'Bad gateway', { status: 'failed', error: 'General error.' }],
  ['no response', undefined, { status: 'failed', error: 'General error.' }],
])('handles %s', (_, response, expected) => {
  const state = authSlice.reducer(signedIn, loginThunk.fulfilled(response as AuthToken, 'id', credentials));
  expect(state).toMatchObject(expected);
  expect(Boolean(state.token)).toBe(expected.status === 'succeeded');
});

it('keeps the token when a renewal fails', () => {
  const state = authSlice.reducer(signedIn, refreshAuthTokenThunk.rejected(new Error('Network Error'), 'id'));
  expect(state).toMatchObject({ status: 'failed', token });
});

it('shows no loading state while it adopts an earlier session', () => {
  expect(authSlice.reducer(undefined, checkTransitionTokenThunk.pending('id')).status).toBe('idle');
});
