import type { RequestError } from '@/api/client/handleResponse';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { isOffline } from '@/platform/network';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { consumeBottleInCellarThunk, undrinkBottlesThunk, updateBottlesThunk } from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { fetchBottlesThunk } from './cellarThunks';

const createAnswer = (state: BottleState): Answer => ({
  status: 200,
  body: { Results: [{ iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: state }] },
});
const [HELD, DRUNK] = [createAnswer(BottleState.IN_MY_CELLAR), createAnswer(BottleState.CONSUMED)];
const WRONG_DATE: Answer = {
  status: 400,
  body: { error: 'bad_request', error_data: { first: { param: 'consumptionDate', msg: 'Too late' } } },
};

async function loadBottle(bottle: Answer) {
  const store = startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });
  answerRequests(() => bottle);
  await store.dispatch(fetchBottlesThunk());
  return store;
}

it.each<[string, Answer, Answer, string]>([
  ['was made although its response was lost', {}, HELD, 'done, held'],
  ['was made by an earlier attempt, and is refused now', { status: 400 }, HELD, 'done, held'],
  ['never arrived', {}, DRUNK, 'failed, drunk'],
  ['may have been made, but cannot be checked', {}, {}, 'unclear, drunk'],
  [
    'is refused, perhaps because an earlier attempt has made it, but cannot be checked',
    { status: 400 },
    {},
    'unclear, drunk',
  ],
  ['is refused for a wrong field', WRONG_DATE, {}, 'failed, drunk'],
  ['is refused for another reason', { status: 403 }, HELD, 'failed, drunk'],
])('determines in at most two requests the outcome of a change that %s', async (_, outcome, bottles, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch, getState } = await loadBottle(DRUNK);
  const sent = answerRequests(({ request }) => (request === 'post /my/wines' ? bottles : outcome));
  const result = await dispatch(undrinkBottlesThunk({ wineId: 7, bottleIds: [1] }))
    .unwrap()
    .then(
      () => 'done',
      ({ isUnclear }: RequestError) => (isUnclear ? 'unclear' : 'failed'),
    );
  const isDrunk = getState().mycellar.bottles.entities[1]?.bottleState === BottleState.CONSUMED;
  expect(`${result}, ${isDrunk ? 'drunk' : 'held'}`).toBe(expected);
  expect(sent.length).toBeLessThanOrEqual(2);
});

it.each([
  ['certainly not made if the device was offline', true, true, { isUnsent: true }],
  ['perhaps made if the device went offline later', false, true, { isUnclear: true }],
  ['perhaps made if the device was just getting online', true, false, { isUnclear: true }],
])('counts a change without a response as %s', async (_, wasOffline, isOfflineLater, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch } = await loadBottle(DRUNK);
  const sent = answerRequests(() => ({}));
  jest.mocked(isOffline).mockImplementation(async () => (sent.length ? isOfflineLater : wasOffline));
  const change = dispatch(undrinkBottlesThunk({ wineId: 7, bottleIds: [1] })).unwrap();
  await expect(change).rejects.toMatchObject(expected);
});

it('keeps a bottle consumed when the response to an earlier edit is slow', async () => {
  const { dispatch, getState } = await loadBottle(HELD);
  answerRequests(async ({ request }) => {
    if (request.startsWith('put')) await new Promise((resolve) => setTimeout(resolve, 50));
    return { status: 200, body: {} };
  });
  const payload = {
    inventory: [1],
    consumptionType: ConsumptionTypeKey.DRANK_FROM_CELLAR,
    consumptionDate: '2025-06-14',
  };
  await Promise.all([
    dispatch(updateBottlesThunk({ inventory: [1], deliveryState: 'delivered', bottleNote: 'Signed' })),
    dispatch(consumeBottleInCellarThunk({ wineId: 7, payload })),
  ]);
  expect(getState().mycellar.bottles.entities[1]?.bottleState).toBe(BottleState.CONSUMED);
});
