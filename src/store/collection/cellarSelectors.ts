import { createSelector } from '@reduxjs/toolkit';
import { groupBy } from 'es-toolkit/array/groupBy';
import { sumBy } from 'es-toolkit/math/sumBy';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import { BottleState } from '@/constants/bottles';
import type { Status } from '@/constants/status';
import { selectProfileStatus } from '@/store/members/usersSlice';
import { selectCurrencyCode } from '@/store/preferences/preferencesSlice';
import type { RootState } from '@/store/store';
import { listRecords } from '@/utils/records';

import type { ReportRow } from './cellarSlice';
import { countEntries } from './countEntries';
import type { CellarBottle } from './model/cellarBottles/cellarBottle';
import { getMergedFilters } from './model/filters/activeFilters';
import { getInitialScopeFilters, getScopeFilters, type FilterKey } from './model/filters/scopeFilters';
import { toScope, type CollectionScope } from './model/scopes';
import { countWines } from './model/wines/countWines';

export const selectScope = (state: RootState): CollectionScope => toScope(state.mycellar.scope);
export const selectQuery = (state: RootState) => state.mycellar.query;
export const selectOrderBy = (state: RootState) => state.mycellar.orderBy;
export const selectSortDirections = (state: RootState) => state.mycellar.sortDirections;
export const selectFetchStatus = (state: RootState) => state.mycellar.fetchStatus;
export const selectIsFetchingCellar = (state: RootState) => Object.values(selectFetchStatus(state)).includes('loading');
export const isLoadingScoped = (state: RootState) => selectFetchStatus(state)[selectScope(state)] === 'loading';
export const selectResetToDefault = (state: RootState) => state.mycellar.resetToDefault;
export const selectLabelSearchResult = (state: RootState) => state.mycellar.labelSearchResult;
export const selectBarcodeSearchResult = (state: RootState) => state.mycellar.barcodeSearchResult;

const selectFiltersArray = (state: RootState) => state.mycellar.filtersArray;

export const selectScopedFilters = createSelector(
  [selectFiltersArray, selectScope],
  (filters, scope) => getScopeFilters(filters, scope) ?? getInitialScopeFilters(scope),
);
export const selectCellarFiltersArray = createSelector(
  [selectFiltersArray],
  ({ cellarFilters }) => cellarFilters ?? getInitialScopeFilters('cellar'),
);
export const selectFilterStateByFilterKey = <Key extends FilterKey>(state: RootState, key: Key) =>
  selectScopedFilters(state)[key];
export const scopedFilterCount = createSelector([selectScopedFilters], (filters) =>
  countEntries(getMergedFilters(filters)),
);

export const selectBottles = (state: RootState) => listRecords(state.mycellar.bottles);
/** An empty collection may not have loaded yet: at start, the bottles are requested after the profile. */
export const selectBottlesStatus = (state: RootState): Exclude<Status, 'idle'> => {
  if (state.mycellar.bottles.ids.length > 0) return 'succeeded';
  const { purchased } = selectFetchStatus(state);
  if (purchased !== 'idle') return purchased;
  return selectProfileStatus(state) === 'failed' ? 'failed' : 'loading';
};
/** Currency of the bottles' amounts. After the member has changed it, the old one until the bottles are refetched. */
export const selectAmountsCurrency = (state: RootState): string => {
  return selectBottles(state)[0]?.currency || selectCurrencyCode(state);
};
export const selectDrinkability = (state: RootState) => listRecords(state.mycellar.drinkability);
export const selectDrinkabilityById =
  (iWine: number) =>
  (state: RootState): ReportRow | undefined =>
    state.mycellar.drinkability.entities[iWine];

/** Keeps the list's identity unless its own bottles change, so that everything derived from it stays memoized. */
const selectInState = (...states: BottleState[]) =>
  createSelector([selectBottles], (bottles) => bottles.filter(({ bottleState }) => states.includes(bottleState)), {
    memoizeOptions: { resultEqualityCheck: isEqual },
  });

export const selectCellar = selectInState(BottleState.IN_MY_CELLAR);
export const selectPending = selectInState(BottleState.PENDING);
export const selectCellarAndPending = selectInState(BottleState.IN_MY_CELLAR, BottleState.PENDING);
const selectConsumed = selectInState(BottleState.CONSUMED);

const scopeBottles: Record<CollectionScope, (state: RootState) => readonly CellarBottle[]> = {
  cellar: selectCellarAndPending,
  pending: selectPending,
  consumed: selectConsumed,
  purchased: selectBottles,
  drinkability: selectBottles,
};
export const selectScopedBottles = (state: RootState) => scopeBottles[selectScope(state)](state);

export const selectCellarBottlesByIds = createSelector(
  [selectBottles, (_: RootState, ids: readonly number[]) => ids],
  (bottles, ids) => {
    const idSet = new Set(ids);
    return bottles.filter(({ iBottle }) => idSet.has(iBottle));
  },
);

/** Indexes all wines in one pass, because rows of long lists select their bottles one by one. */
const selectByWine = createSelector([selectBottles], (bottles) => groupBy(bottles, ({ iWine }) => iWine));
const NO_BOTTLES: CellarBottle[] = [];

export const selectCellarBottlesByWineId = (state: RootState, iWine: number) =>
  selectByWine(state)[iWine] ?? NO_BOTTLES;

export const selectCellarBottlesIWine = createSelector([selectCellarAndPending], (bottles) =>
  bottles.map(({ iWine }) => iWine),
);

/** Keeps the object's identity while its counts and sums are equal. */
const selectSummary = <Summary extends object>(
  selectList: (state: RootState) => readonly CellarBottle[],
  summarize: (bottles: readonly CellarBottle[]) => Summary,
) => createSelector([selectList], summarize, { memoizeOptions: { resultEqualityCheck: isEqual } });

const count = (bottles: readonly CellarBottle[]) => ({ Wines: countWines(bottles), Bottles: bottles.length });
const countWithValue = (bottles: readonly CellarBottle[]) => ({
  ...count(bottles),
  Value: sumBy(bottles, ({ value }) => Number(value) || 0),
});
const countWithAmounts = (bottles: readonly CellarBottle[]) => ({
  ...countWithValue(bottles),
  Price: sumBy(bottles, ({ price }) => Number(price) || 0),
});

export const selectCellarSummary = selectSummary(selectCellar, countWithAmounts);
export const selectPendingSummary = selectSummary(selectPending, countWithAmounts);
export const selectCellarAndPendingSummary = selectSummary(selectCellarAndPending, countWithValue);
export const selectConsumedSummary = selectSummary(selectConsumed, count);
export const selectPurchasedSummary = selectSummary(selectBottles, count);

export const allScopeSummariesSelector = createSelector(
  [
    selectCellarSummary,
    selectPendingSummary,
    selectConsumedSummary,
    selectCellarAndPendingSummary,
    selectPurchasedSummary,
  ],
  (cellar, pending, consumed, drinkability, purchased) => ({ cellar, pending, consumed, drinkability, purchased }),
);
