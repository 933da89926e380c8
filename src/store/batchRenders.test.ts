import { mockApi } from '@/api/testing/mockApi';

import { fetchBottlesThunk } from './collection/cellarThunks';
import { cellarSlice, saveQuery } from './collection/cellarSlice';
import { batchRenders } from './batchRenders';
import { startSlices } from './testing/startSlices';

it('updates the store immediately, and notifies subscribers once', async () => {
  jest.useFakeTimers();
  mockApi(() => ({ status: 200, body: { Results: [] } }));
  const { dispatch, getState, subscribe } = startSlices({ mycellar: cellarSlice.reducer });
  const render = jest.fn();
  subscribe(render);
  const load = () => dispatch(batchRenders(async (quietly) => quietly(fetchBottlesThunk()).unwrap()));

  await Promise.all([load(), load()]);
  expect(getState().mycellar.fetchStatus.cellar).toBe('succeeded');
  expect(render).not.toHaveBeenCalled();
  jest.runAllTimers();
  expect(render).toHaveBeenCalledTimes(1);

  await load();
  dispatch(saveQuery('Amber'));
  expect(render).toHaveBeenCalledTimes(2);
});
