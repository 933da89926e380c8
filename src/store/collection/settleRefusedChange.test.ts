import type { RequestError } from '@/api/client/handleResponse';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { BottleState } from '@/constants/bottles';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { relocateBottlesThunk } from './bottleThunks';
import { cellarSlice } from './cellarSlice';
import { fetchBottlesThunk } from './cellarThunks';
import { settleRefusedChange } from './settleRefusedChange';

const createAnswer = (Location: string): Answer => ({
  status: 200,
  body: { Results: [{ iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: BottleState.IN_MY_CELLAR, Location }] },
});
const [MOVED, LEFT] = [createAnswer('Attic'), createAnswer('Cellar')];
const WRONG_BIN: Answer = {
  status: 400,
  body: { error: 'bad_request', error_data: { first: { param: 'bin', msg: 'Too long' } } },
};

it.each<[string, Answer, Answer, string]>([
  ['has worked although the answer was lost', {}, MOVED, 'done, Attic'],
  ['has worked before, and is refused now', { status: 400 }, MOVED, 'done, Attic'],
  ['never arrived', {}, LEFT, 'failed, Cellar'],
  ['may have worked, but nobody can tell', {}, {}, 'unclear, Cellar'],
  ['is refused, perhaps because it has worked before, but nobody can tell', { status: 400 }, {}, 'unclear, Cellar'],
  ['is refused for a wrong field, whatever became of it', WRONG_BIN, {}, 'failed, Cellar'],
  ['is refused for another reason', { status: 403 }, MOVED, 'failed, Cellar'],
])('finds out about a change that %s', async (_, outcome, bottles, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch, getState } = startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });
  answerRequests(() => LEFT);
  await dispatch(fetchBottlesThunk());
  answerRequests(({ request }) => (request === 'post /my/wines' ? bottles : outcome));
  const request = dispatch(relocateBottlesThunk({ inventory: [1], location: 'Attic' })).unwrap();
  const isDone = (bottle?: { Location?: string }) => bottle?.Location === 'Attic';
  const result = await dispatch(settleRefusedChange(request, { wineId: 7, bottleIds: [1], isDone })).then(
    () => 'done',
    ({ isUnclear }: RequestError) => (isUnclear ? 'unclear' : 'failed'),
  );
  expect(`${result}, ${getState().mycellar.bottles.entities[1]?.location}`).toBe(expected);
});
