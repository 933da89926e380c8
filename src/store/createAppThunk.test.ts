import { provideSession } from '@/api/client/apiClient';
import { snackbarSlice } from '@/store/messages/snackbarSlice';
import { startSlices } from '@/store/testing/startSlices';

import { dedupeRequests, createAppThunk } from './createAppThunk';

const { dispatch } = startSlices({ snackbar: snackbarSlice.reducer });
const session = { id: 'ann', accessToken: undefined };

let atService = 'full';
/** Responses in flight. Each contains the state at the time of its request. */
let inFlight: (() => void)[] = [];
const fetch = () => {
  const result = atService;
  return new Promise<string>((resolve) => inFlight.push(() => resolve(result)));
};
const arrive = () => {
  inFlight.shift()!();
  return new Promise(process.nextTick);
};

const load = createAppThunk('load', fetch, { reads: ['notes', 'bottles'] });
const drink = createAppThunk('drink', async () => void (atService = 'empty'), { changes: ['bottles'] });
const drinkWithoutResponse = createAppThunk(
  'drinkWithoutResponse',
  async (): Promise<void> => {
    atService = 'empty';
    throw new Error('Network Error');
  },
  { changes: ['bottles'] },
);
const reject = createAppThunk(
  'reject',
  (): Promise<void> => Promise.reject(Object.assign(new Error(), { status: 400 })),
  { changes: ['bottles'] },
);
const like = createAppThunk('like', async () => {}, { changes: ['likes'] });

beforeEach(() => {
  atService = 'full';
  inFlight = [];
  Object.assign(session, { id: 'ann' });
  provideSession(() => ({ ...session }));
});

it.each([
  ['a change', drink],
  ['a change whose response was lost', drinkWithoutResponse],
])('refetches when %s overlaps the request', async (_, change) => {
  const loading = dispatch(load()).unwrap();
  await dispatch(change());
  await arrive();
  expect(inFlight).toHaveLength(1);
  await arrive();
  expect(await loading).toBe('empty');
});

it('backs off before the second refetch', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick'] });
  const loading = dispatch(load()).unwrap();
  for (let times = 2; times; times--) {
    await dispatch(drink());
    await arrive();
  }
  expect(inFlight).toEqual([]);
  await jest.advanceTimersByTimeAsync(1000);
  await arrive();
  expect(await loading).toBe('empty');
  jest.useRealTimers();
});

it.each([
  ['a rejected change', reject],
  ['a change to other data', like],
])('accepts the response after %s', async (_, change) => {
  const loading = dispatch(load()).unwrap();
  await dispatch(change());
  await arrive();
  expect(await loading).toBe('full');
});

it('does not refetch once another member has signed in', async () => {
  const loading = dispatch(load());
  await dispatch(drink());
  session.id = 'bob';
  await arrive();
  expect(load.rejected.match(await loading)).toBe(true);
  expect(inFlight).toEqual([]);
});

it('dedupes concurrent requests, unless something changes in between', async () => {
  const dedupedFetch = dedupeRequests(['bottles'], fetch);
  const responses = [dedupedFetch(), dedupedFetch()];
  expect(inFlight).toHaveLength(1);
  await dispatch(drink());
  responses.push(dedupedFetch());
  expect(inFlight).toHaveLength(2);
  await arrive();
  await arrive();
  expect(await Promise.all(responses)).toEqual(['full', 'full', 'empty']);
  void dedupedFetch();
  expect(inFlight).toHaveLength(1);
});
