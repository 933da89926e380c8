import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { startSlices } from '@/store/testing/startSlices';

import { useMemberProfile } from './useMemberProfile';
import { upsertProfiles, userProfile } from './userProfileSlice';

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

const ANN = 7;
const listed = { iUser: ANN, Name: 'Ann' };
const fullProfile = { ...listed, PermissionStatus: 10 };
const found: MockResponse = { status: 200, body: fullProfile };

function open(iUser: number, cached?: typeof listed) {
  const store = startSlices({ userProfile: userProfile.reducer });
  if (cached) store.dispatch(upsertProfiles([cached]));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return renderHook(() => useMemberProfile(iUser), { wrapper }).result;
}

it.each([
  ['nothing', 'loading', 'full', undefined, found],
  ['a row of a list', 'partial', 'full', listed, found],
  ['a row of a list', 'partial', 'failed', listed, { status: 500 }],
  ['a full profile', 'full', 'full', fullProfile, {}],
  ['nothing', 'loading', 'failed', undefined, { status: 200, body: [] }],
  ['a full profile', 'full', 'notFound', fullProfile, { status: 404, body: { error: 'not_found' } }],
])('with %s cached, the status is first %s, then %s', async (_, first, last, cached, response) => {
  mockApi(() => response);
  const profile = open(ANN, cached);
  expect(profile.current).toMatchObject({ status: first, isLoading: true });
  await waitFor(() => expect(profile.current.isLoading).toBe(false));
  expect(profile.current.status).toBe(last);
  expect(profile.current.profile?.Name).toBe(last === 'notFound' || (!cached && last === 'failed') ? undefined : 'Ann');
});

it('refetches a profile on reload', async () => {
  mockApi(() => ({}));
  const profile = open(ANN);
  await waitFor(() => expect(profile.current.status).toBe('failed'));
  mockApi(() => found);
  act(() => profile.current.reload());
  expect(profile.current.status).toBe('loading');
  await waitFor(() => expect(profile.current.status).toBe('full'));
});

it('sends no request without an id', () => {
  const requests = mockApi(() => found);
  expect(open(0).current).toMatchObject({ status: 'notFound', isLoading: false });
  expect(requests).toEqual([]);
});
