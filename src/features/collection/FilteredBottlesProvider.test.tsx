import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';

import { mockApi } from '@/api/testing/mockApi';
import { DrinkabilityFormula } from '@/constants/preferences';
import { preferencesSlice, setCollectionViewMode } from '@/store/preferences/preferencesSlice';
import { updateDisplaySettingsThunk } from '@/store/members/profileThunks';
import { wrapWith } from '@/design-system/testing/renderWith';
import { useAppSelector } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';
import {
  cellarSlice,
  resetScopedFilters,
  saveQuery,
  setFiltersArray,
  setScope,
  setSortDirections,
  updateBottlesState,
} from '@/store/collection/cellarSlice';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { fetchBottlesThunk, fetchDrinkabilityThunk } from '@/store/collection/cellarThunks';
import { createBottle } from '@/store/collection/model/cellarBottles/testBottles';

import { FilteredBottlesProvider, useFilteredBottles } from './FilteredBottlesProvider';

const load = () =>
  fetchBottlesThunk.fulfilled(
    {
      Results: [
        createBottle(1, { iWine: 1, keywords: 'red', country: 'France' }),
        createBottle(2, { iWine: 2, keywords: 'white', country: 'Italy' }),
        createBottle(3, { iWine: 3, keywords: 'red', bottleState: 0 }),
      ],
    },
    '',
  );

function start() {
  const store = startSlices({ mycellar: cellarSlice.reducer, preferences: preferencesSlice.reducer });
  const App = wrapWith(store);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <App>
      <FilteredBottlesProvider>{children}</FilteredBottlesProvider>
    </App>
  );
  return { store, wrapper };
}

it('recomputes the cards of the scope only when something that they depend on has changed', () => {
  const { store, wrapper } = start();
  store.dispatch(load());
  const { result } = renderHook(useFilteredBottles, { wrapper });
  const listWinesAfter = (action: Parameters<typeof store.dispatch>[0]) => {
    act(() => void store.dispatch(action));
    return result.current.bottles.map(({ iWine }) => iWine);
  };

  const first = result.current;
  const unrelated = [
    load(),
    setSortDirections({ cellar: 'desc' }),
    setCollectionViewMode('compact'),
    resetScopedFilters(),
    updateBottlesState({ bottleIds: [3], changes: { consumptionNote: 'Lovely' } }),
  ];
  for (const action of unrelated) {
    expect(listWinesAfter(action)).toEqual([1, 2]);
    expect(result.current).toBe(first);
  }
  expect(listWinesAfter(saveQuery('red'))).toEqual([1]);
  expect(listWinesAfter(updateBottlesState({ bottleIds: [1], changes: { keywords: 'white' } }))).toEqual([]);
  expect(listWinesAfter(setScope('purchased'))).toEqual([3]);
  expect(listWinesAfter(setFiltersArray({ purchasedFilters: { country: ['Italy'] } }))).toEqual([]);
  expect(listWinesAfter(saveQuery(''))).toEqual([2]);
});

it('shows the scores of a newly chosen formula, although each report contains those of all formulas', async () => {
  const { store, wrapper } = start();
  mockApi(() => ({ status: 200, body: { Results: [{ iWine: 1, Wine: 'Quill', Available: 20, Late: 5 }] } }));
  store.dispatch(load());
  await store.dispatch(fetchDrinkabilityThunk());
  const { result } = renderHook(useFilteredBottles, { wrapper });
  const readScore = () => result.current.bottles.find(({ iWine }) => iWine === 1)?.drinkability;
  expect(readScore()).toBe(20);

  const settings = { drinkabilityFormula: DrinkabilityFormula.Late };
  await act(async () => {
    store.dispatch(updateDisplaySettingsThunk.fulfilled(settings, '', settings));
    await store.dispatch(fetchDrinkabilityThunk());
  });
  expect(readScore()).toBe(5);
});

it('never returns an empty result once the first bottles have loaded', () => {
  const { store, wrapper } = start();
  const renders: { loaded: number; listed: number }[] = [];
  const useRenders = () =>
    renders.push({ loaded: useAppSelector(selectBottles).length, listed: useFilteredBottles().bottles.length });
  renderHook(useRenders, { wrapper });
  act(() => void store.dispatch(load()));
  expect(renders).toContainEqual({ loaded: 3, listed: 2 });
  expect(renders).not.toContainEqual({ loaded: 3, listed: 0 });
});

it('returns an empty result outside the provider', () => {
  expect(renderHook(useFilteredBottles).result.current).toEqual({ bottles: [], filterData: {} });
});
