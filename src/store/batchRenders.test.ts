import { answerRequests } from '@/api/testing/answerRequests';

import { fetchBottlesThunk } from './collection/cellarThunks';
import { cellarSlice, saveQuery } from './collection/cellarSlice';
import { batchRenders } from './batchRenders';
import { startSlices } from './testing/startSlices';

it('updates the store immediately, and notifies subscribers once', async () => {
  jest.useFakeTimers();
  answerRequests(() => ({ status: 200, body: { Results: [] } }));
  const { dispatch, getState, subscribe } = startSlices({ mycellar: cellarSlice.reducer });
  const draw = jest.fn();
  subscribe(draw);
  const load = () => dispatch(batchRenders(async (quietly) => quietly(fetchBottlesThunk()).unwrap()));

  await Promise.all([load(), load()]);
  expect(getState().mycellar.fetchStatus.cellar).toBe('succeeded');
  expect(draw).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(draw).toHaveBeenCalledTimes(1);

  await load();
  dispatch(saveQuery('Amber'));
  expect(draw).toHaveBeenCalledTimes(2);
});
