import type { RequestError } from '@/api/client/handleResponse';
import { answerRequests, type Answer } from '@/api/testing/answerRequests';
import { BottleState } from '@/constants/bottles';
import { startSlices } from '@/store/testing/startSlices';

import { bottlesSlice } from './bottlesSlice';
import { relocateBottlesThunk } from './bottleThunks';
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
  const { dispatch, getState } = startSlices({ bottles: bottlesSlice.reducer, mycellar: cellarSlice.reducer });
  answerRequests(() => LEFT);
  await dispatch(fetchBottlesThunk());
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
