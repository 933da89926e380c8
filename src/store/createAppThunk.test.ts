import { provideSession } from '@/api/client/apiClient';
import { snackbarSlice } from '@/store/messages/snackbarSlice';
import { startSlices } from '@/store/testing/startSlices';

import { dedupeRequests, createAppThunk } from './createAppThunk';

const { dispatch } = startSlices({ snackbar: snackbarSlice.reducer });
const session = { id: 'ann', accessToken: undefined };

let atService = 'full';
/** Answers of the service that are on their way: each holds what was there when it was asked. */
let underWay: (() => void)[] = [];
const ask = () => {
  const answer = atService;
  return new Promise<string>((resolve) => underWay.push(() => resolve(answer)));
};
const arrive = () => {
  underWay.shift()!();
  return new Promise(process.nextTick);
};

const load = createAppThunk('load', ask, { reads: ['notes', 'bottles'] });
const drink = createAppThunk('drink', async () => void (atService = 'empty'), { changes: ['bottles'] });
const drinkUnheard = createAppThunk(
  'drinkUnheard',
  async (): Promise<void> => {
    atService = 'empty';
    throw new Error('Network Error');
  },
  { changes: ['bottles'] },
);
const refuse = createAppThunk(
  'refuse',
  (): Promise<void> => Promise.reject(Object.assign(new Error(), { status: 400 })),
  { changes: ['bottles'] },
);
const like = createAppThunk('like', async () => {}, { changes: ['likes'] });

beforeEach(() => {
  atService = 'full';
  underWay = [];
  Object.assign(session, { id: 'ann' });
  provideSession(() => ({ ...session }));
});

it.each([
  ['a change made here', drink],
  ['a change whose own answer was lost', drinkUnheard],
])('asks again when %s has overtaken the answer', async (_, change) => {
  const loading = dispatch(load()).unwrap();
  await dispatch(change());
  await arrive();
  expect(underWay).toHaveLength(1);
  await arrive();
  expect(await loading).toBe('empty');
});

it('pauses before it asks a third time, as while a queue changes one bottle after the other', async () => {
  jest.useFakeTimers({ doNotFake: ['nextTick'] });
  const loading = dispatch(load()).unwrap();
  for (let times = 2; times; times--) {
    await dispatch(drink());
    await arrive();
  }
  expect(underWay).toEqual([]);
  await jest.advanceTimersByTimeAsync(1000);
  await arrive();
  expect(await loading).toBe('empty');
  jest.useRealTimers();
});

it.each([
  ['a refused change', refuse],
  ['a change of something else', like],
])('takes over an answer after %s', async (_, change) => {
  const loading = dispatch(load()).unwrap();
  await dispatch(change());
  await arrive();
  expect(await loading).toBe('full');
});

it("never asks again in the next member's name", async () => {
  const loading = dispatch(load());
  await dispatch(drink());
  session.id = 'bob';
  await arrive();
  expect(load.rejected.match(await loading)).toBe(true);
  expect(underWay).toEqual([]);
});

it('asks once for all who want to know at the same time, and anew after a change', async () => {
  const askOnce = dedupeRequests(['bottles'], ask);
  const answers = [askOnce(), askOnce()];
  expect(underWay).toHaveLength(1);
  await dispatch(drink());
  answers.push(askOnce());
  expect(underWay).toHaveLength(2);
  await arrive();
  await arrive();
  expect(await Promise.all(answers)).toEqual(['full', 'full', 'empty']);
  void askOnce();
  expect(underWay).toHaveLength(1);
});
