import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { startSlices } from '@/store/testing/startSlices';

import { useMemberProfile } from './useMemberProfile';
import { upsertProfiles, userProfile } from './userProfileSlice';

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const ANN = 7;
const listed = { iUser: ANN, Name: 'Ann' };
const whole = { ...listed, PermissionStatus: 10 };
const found: Answer = { status: 200, body: whole };

function open(iUser: number, held?: typeof listed) {
  const store = startSlices({ userProfile: userProfile.reducer });
  if (held) store.dispatch(upsertProfiles([held]));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(() => useMemberProfile(iUser), { wrapper }).result;
}

it.each([
  ['nothing', 'loading', 'whole', undefined, found],
  ['a row of a list', 'partial', 'whole', listed, found],
  ['a row of a list', 'partial', 'failed', listed, { status: 500 }],
  ['a whole profile', 'whole', 'whole', whole, {}],
  ['nothing', 'loading', 'failed', undefined, { status: 200, body: [] }],
  ['a whole profile', 'whole', 'gone', whole, { status: 404, body: { error: 'not_found' } }],
])('with %s cached, the status is first %s, then %s', async (_, first, last, held, answer) => {
  answerRequests(() => answer);
  const profile = open(ANN, held);
  expect(profile.current).toMatchObject({ status: first, isLoading: true });
  await waitFor(() => expect(profile.current.isLoading).toBe(false));
  expect(profile.current.status).toBe(last);
  expect(profile.current.profile?.Name).toBe(last === 'gone' || (!held && last === 'failed') ? undefined : 'Ann');
});

it('refetches a profile on reload', async () => {
  answerRequests(() => ({}));
  const profile = open(ANN);
  await waitFor(() => expect(profile.current.status).toBe('failed'));
  answerRequests(() => found);
  act(() => profile.current.reload());
  expect(profile.current.status).toBe('loading');
  await waitFor(() => expect(profile.current.status).toBe('whole'));
});

it('sends no request without an id', () => {
  const sent = answerRequests(() => found);
  expect(open(0).current).toMatchObject({ status: 'gone', isLoading: false });
  expect(sent).toEqual([]);
});
