import type { RequestError } from '@/api/client/handleResponse';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { consumeBottleInCellarThunk, relocateBottlesThunk, updateBottlesThunk } from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { fetchBottlesThunk } from './cellarThunks';

const createAnswer = (Location: string): Answer => ({
  status: 200,
  body: { Results: [{ iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: BottleState.IN_MY_CELLAR, Location }] },
});
const [MOVED, LEFT] = [createAnswer('Attic'), createAnswer('Cellar')];
const WRONG_BIN: Answer = {
  status: 400,
  body: { error: 'bad_request', error_data: { first: { param: 'bin', msg: 'Too long' } } },
};

async function loadBottle() {
  const store = startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });
  answerRequests(() => LEFT);
  await store.dispatch(fetchBottlesThunk());
  return store;
}

it.each<[string, Answer, Answer, string]>([
  ['was made although its answer was lost', {}, MOVED, 'done, Attic'],
  ['was made by an earlier try, and is refused now', { status: 400 }, MOVED, 'done, Attic'],
  ['never arrived', {}, LEFT, 'failed, Cellar'],
  ['may have been made, but nobody can tell', {}, {}, 'unclear, Cellar'],
  [
    'is refused, perhaps because an earlier try has made it, but nobody can tell',
    { status: 400 },
    {},
    'unclear, Cellar',
  ],
  ['is refused for a wrong field', WRONG_BIN, {}, 'failed, Cellar'],
  ['is refused for another reason', { status: 403 }, MOVED, 'failed, Cellar'],
])('finds out about a change that %s, with one request', async (_, outcome, bottles, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch, getState } = await loadBottle();
  const sent = answerRequests(({ request }) => (request === 'post /my/wines' ? bottles : outcome));
  const result = await dispatch(relocateBottlesThunk({ inventory: [1], location: 'Attic' }))
    .unwrap()
    .then(
      () => 'done',
      ({ isUnclear }: RequestError) => (isUnclear ? 'unclear' : 'failed'),
    );
  expect(`${result}, ${getState().mycellar.bottles.entities[1]?.location}`).toBe(expected);
  expect(sent.length).toBeLessThanOrEqual(2);
});

it('keeps a bottle drunk when an edit before it is slow', async () => {
  const { dispatch, getState } = await loadBottle();
  // The response to the edit is slow.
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
