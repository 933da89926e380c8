import type { RequestError } from '@/api/client/handleResponse';
import { mockApi, type MockResponse } from '@/api/testing/mockApi';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { isOffline } from '@/platform/network';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { consumeBottleInCellarThunk, undrinkBottlesThunk, updateBottlesThunk } from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { fetchBottlesThunk } from './cellarThunks';

const createResponse = (state: BottleState): MockResponse => ({
  status: 200,
  body: { Results: [{ iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: state }] },
});
const [IN_CELLAR, DRUNK] = [createResponse(BottleState.IN_MY_CELLAR), createResponse(BottleState.CONSUMED)];
const WRONG_DATE: MockResponse = {
  status: 400,
  body: { error: 'bad_request', error_data: { first: { param: 'consumptionDate', msg: 'Too late' } } },
};

async function loadBottle(bottle: MockResponse) {
  const store = startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });
  mockApi(() => bottle);
  await store.dispatch(fetchBottlesThunk());
  return store;
}

it.each<[string, MockResponse, MockResponse, string]>([
  ['was made although its response was lost', {}, IN_CELLAR, 'done, in cellar'],
  ['was made by an earlier attempt, and is rejected now', { status: 400 }, IN_CELLAR, 'done, in cellar'],
  ['never arrived', {}, DRUNK, 'failed, drunk'],
  ['may have been made, but cannot be checked', {}, {}, 'unclear, drunk'],
  [
    'is rejected, perhaps because an earlier attempt has made it, but cannot be checked',
    { status: 400 },
    {},
    'unclear, drunk',
  ],
  ['is rejected for a wrong field', WRONG_DATE, {}, 'failed, drunk'],
  ['is rejected for another reason', { status: 403 }, IN_CELLAR, 'failed, drunk'],
])('determines in at most two requests the outcome of a change that %s', async (_, outcome, bottles, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch, getState } = await loadBottle(DRUNK);
  const requests = mockApi(({ request }) => (request === 'post /my/wines' ? bottles : outcome));
  const result = await dispatch(undrinkBottlesThunk({ wineId: 7, bottleIds: [1] }))
    .unwrap()
    .then(
      () => 'done',
      ({ outcome }: RequestError) => outcome,
    );
  const isDrunk = getState().mycellar.bottles.entities[1]?.bottleState === BottleState.CONSUMED;
  expect(`${result}, ${isDrunk ? 'drunk' : 'in cellar'}`).toBe(expected);
  expect(requests.length).toBeLessThanOrEqual(2);
});

it.each([
  ['certainly not made if the device was offline', true, true, undefined],
  ['perhaps made if the device went offline later', false, true, 'unclear'],
  ['perhaps made if the device was just getting online', true, false, 'unclear'],
])('counts a change without a response as %s', async (_, wasOffline, isOfflineLater, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch } = await loadBottle(DRUNK);
  const requests = mockApi(() => ({}));
  jest.mocked(isOffline).mockImplementation(async () => (requests.length ? isOfflineLater : wasOffline));
  const change = dispatch(undrinkBottlesThunk({ wineId: 7, bottleIds: [1] })).unwrap();
  const { outcome } = (await change.catch((error: unknown) => error)) as RequestError;
  expect(outcome).toBe(expected);
});

it('keeps a bottle consumed when the response to an earlier edit is slow', async () => {
  const { dispatch, getState } = await loadBottle(IN_CELLAR);
  mockApi(async ({ request }) => {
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
