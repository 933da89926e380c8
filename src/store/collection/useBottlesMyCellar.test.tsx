import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { mockApi, respondManually } from '@/api/testing/mockApi';
import { appStore } from '@/store/testing/appStore';

import { fetchBottlesThunk, fetchCellarThunk, fetchPurchasedThunk } from './cellarThunks';
import { useBottlesMyCellar } from './useBottlesMyCellar';

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={appStore}>{children}</Provider>;

it('fetches the new bottles first and the collection last, even after failures', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  let status = 500;
  const requests = mockApi(() => ({ status, body: { Results: [] } }));
  const update = async () => {
    requests.length = 0;
    expect(await result.current()).toBe(true);
    return requests.map(({ request, body }) => [request, body]);
  };
  const useUpdate = ({ wineId }: { wineId?: number }) => useBottlesMyCellar({ wineId }).getUpdateFn();
  const { result, rerender } = renderHook(useUpdate, { initialProps: {}, wrapper });
  expect(await result.current()).toBe(false);
  expect(requests).toEqual([]);

  rerender({ wineId: 7 });
  const others = [
    ['get /wines/report/drinkability', undefined],
    ['get /bottles/wine/7', undefined],
    ['get /wines/7', undefined],
    ['post /my/wines', '{}'],
  ];
  // Until the collection has loaded, the wine's bottles aren't fetched alone: they would be taken for all of it.
  expect(await update()).toEqual(others);
  status = 200;
  expect(await update()).toEqual(others);
  expect(await update()).toEqual([['post /my/wines', '{"iWine":7}'], ...others]);

  // Refreshes of single lists.
  for (const { pending } of [fetchCellarThunk, fetchPurchasedThunk]) appStore.dispatch({ type: pending.type });
  expect(await update()).toEqual(others);
  // A load of the collection that is in flight already.
  appStore.dispatch({ type: fetchBottlesThunk.pending.type });
  expect(await update()).toEqual(others.slice(0, -1));
});

it('repeats a load of the collection that began before the change', async () => {
  const respond = respondManually();
  const load = appStore.dispatch(fetchBottlesThunk());
  const { result } = renderHook(() => useBottlesMyCellar({ wineId: 7 }).getUpdateFn(), { wrapper });
  const update = result.current();
  for (const index of [1, 2, 3, 0]) await respond(index, { body: { Results: [] } });
  await respond(4, { body: { Results: [{ iBottle: 1, iWine: 7, Wine: 'Quill', BottleState: 1 }] } });
  await Promise.all([load, update]);
  expect(appStore.getState().mycellar.bottles.ids).toHaveLength(1);
});
