import { fetchDrinkabilityReport, fetchMyWines } from '@/api/bottles';
import { labelSearch } from '@/api/labelCaptures';
import type { CellarListResponse } from '@/api/records/bottle';
import { searchWineGrouped } from '@/api/wineSearch';
import { BottleState } from '@/constants/bottles';
import { DrinkabilityFormula } from '@/constants/preferences';
import { SearchMethod } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';
import type { AppDispatch, RootState } from '@/store/store';
import { readId } from '@/utils/parsing/readValue';

import type { CellarBottle } from './model/cellarBottles/cellarBottle';
import { readBottleRow } from './model/cellarBottles/readBottleRow';
import { BOTTLE_SCOPES } from './model/scopes';

export type LoadedBottles = Partial<Pick<CellarListResponse, 'Summary'>> & {
  Results: CellarBottle[];
  /** Ids of malformed rows: their bottles in the store are kept. */
  unreadable?: number[];
};

async function fetchMyBottles(
  getState: () => RootState,
  filter: { bottleState?: BottleState; iWine?: number },
): Promise<LoadedBottles> {
  const Results: CellarBottle[] = [];
  const unreadable: number[] = [];
  let hasRows = false;
  const response = await fetchMyWines(filter, (rows) => {
    hasRows ||= rows.length > 0;
    const { entities } = getState().mycellar.bottles;
    for (const row of rows) {
      const iBottle = readId(row?.iBottle);
      const bottle = readBottleRow(row, iBottle === undefined ? undefined : entities[iBottle]);
      if (bottle) Results.push(bottle);
      else if (iBottle !== undefined) unreadable.push(iBottle);
    }
  });
  // Treated as an empty list, such a response would empty the cellar.
  if (hasRows && !Results.length) throw new Error('No bottle in the response could be parsed');
  return { ...response, Results, unreadable };
}

const createFetch = (type: string, bottleState?: BottleState) =>
  createAppThunk(type, (_: void, { getState }) => fetchMyBottles(getState, { bottleState }), { reads: ['bottles'] });

export const fetchBottlesThunk = createFetch('mycellar/fetchBottles');
export const fetchCellarThunk = createFetch('mycellar/fetchCellar', BottleState.IN_MY_CELLAR);
export const fetchPendingThunk = createFetch('mycellar/fetchPending', BottleState.PENDING);
export const fetchConsumedThunk = createFetch('mycellar/fetchConsumed', BottleState.CONSUMED);
export const fetchPurchasedThunk = createFetch('mycellar/fetchPurchased');

/** Refreshes of single lists don't count: they remove no bottles, and aren't retried. */
export const isLoadingCollection = ({ mycellar: { fetchStatus } }: RootState) =>
  BOTTLE_SCOPES.every((scope) => fetchStatus[scope] === 'loading');

/**
 * Refetches the whole collection after a change. No-op while it is loading: a load that began before the change is
 * repeated anyway, and parallel ones slow one another down.
 */
export const refetchBottles = () => async (dispatch: AppDispatch, getState: () => RootState) => {
  if (!isLoadingCollection(getState())) await dispatch(fetchBottlesThunk());
};

/** Cheaper than refetching the whole collection. Also works for a wine that is new in it. */
export const fetchBottlesOfWineThunk = createAppThunk(
  'mycellar/fetchBottlesOfWine',
  (iWine: number, { getState }) => fetchMyBottles(getState, { iWine }),
  { reads: ['bottles'] },
);

/**
 * Refetches what the service computes for each bottle, such as its value, and wine data that the bottles repeat, such as
 * the member's score. No-op without bottles of the wine.
 */
export const refetchBottlesOfWineThunk = createAppThunk(
  'mycellar/refetchBottlesOfWine',
  async (iWine: number, { getState }): Promise<LoadedBottles> => {
    const { entities } = getState().mycellar.bottles;
    if (!Object.values(entities).some((bottle) => bottle.iWine === iWine)) return { Results: [] };
    return fetchMyBottles(getState, { iWine });
  },
  { reads: ['bottles'] },
);

export const fetchDrinkabilityThunk = createAppThunk('mycellar/fetchDrinkability', async (_: void, { getState }) => {
  const formula = getState().preferences.displayPreferences.drinkabilityFormula ?? DrinkabilityFormula.Available;
  const { Results } = await fetchDrinkabilityReport(formula);
  return { Results: Results.map((row) => ({ ...row, Keywords: row.Wine, Formula: formula })) };
});

export const cellarBarcodeSearchThunk = createAppThunk('mycellar/wine/barcodesearch', ({ term }: { term: string }) =>
  searchWineGrouped({ term, method: SearchMethod.UPC }),
);

export const cellarScopeSearchImageThunk = createAppThunk('mycellar/wine/search', labelSearch);
