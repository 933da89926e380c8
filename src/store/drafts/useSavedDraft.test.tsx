import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import type { AuthToken } from '@/api/records/session';
import { manuallyUpdateMyProfile } from '@/store/members/usersSlice';
import { loginThunk, logoutThunk } from '@/store/session/sessionThunks';
import { appStore } from '@/store/testing/appStore';

import type { DraftTarget } from './draftsSlice';
import { useDiscardOnClose } from './useDiscardOnClose';
import { useSavedDraft } from './useSavedDraft';

const token = { access_token: 'access', expires_at: Date.now() + 1e6 } as AuthToken;

const openForm = (form: DraftTarget['form'], id: number) =>
  renderHook(() => useSavedDraft<string>(form, id), {
    wrapper: ({ children }: PropsWithChildren) => <Provider store={appStore}>{children}</Provider>,
  }).result.current;

const signIn = (username: string) =>
  appStore.dispatch(loginThunk.fulfilled(token, username, { username, password: 'secret' }));

beforeEach(() => {
  signIn('ann');
  appStore.dispatch(manuallyUpdateMyProfile({ iUser: 1, Name: 'Ann' }));
});

it.each([
  ['ann', 'Smells of'],
  ['bob', undefined],
])('after the end of a session, %s finds the draft %s', (username, expected) => {
  const form = openForm('privateNote', 7);
  act(() => form.save('Smells of'));
  act(() => void appStore.dispatch(logoutThunk.fulfilled(undefined, 'out')));
  act(() => void signIn(username));

  expect(openForm('privateNote', 7).restored).toBe(expected);
  expect(openForm('privateNote', 8).restored).toBeUndefined();
  expect(openForm('comment', 7).restored).toBeUndefined();
});

it.each([
  ['drops its draft when the member closes it', () => {}, undefined],
  [
    'keeps its draft when the session ends',
    () => void appStore.dispatch(logoutThunk.fulfilled(undefined, 'out')),
    'Too dark',
  ],
])('a form that closes without confirmation %s', (_, end, expected) => {
  const form = openForm('report', 7);
  form.save('Too dark');
  const { unmount } = renderHook(() => useDiscardOnClose(form, false));
  end();
  unmount();
  expect(openForm('report', 7).restored).toBe(expected);
});

it('forgets a discarded draft', () => {
  const form = openForm('comment', 7);
  act(() => form.save('Well said'));
  act(form.discard);
  expect(openForm('comment', 7).restored).toBeUndefined();
});
