import { fetchDrinkabilityReport, fetchMyWines } from '@/api/bottles';
import { labelSearch } from '@/api/labelCaptures';
import type { CellarListResponse } from '@/api/records/bottle';
import { searchWineGrouped } from '@/api/wineSearch';
import { BottleState } from '@/constants/bottles';
import { SearchMethod } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';

import { type CellarBottle, mapWineBottleReponseToCellarBottle } from './model/cellarBottles/cellarBottle';
import { isBottleRow } from './model/cellarBottles/isBottleRow';

export type LoadedBottles = Partial<Pick<CellarListResponse, 'Summary'>> & {
  Results: CellarBottle[];
  /** Some rows could not be read: a bottle that `Results` lacks may still exist, so that none may be removed. */
  isIncomplete?: boolean;
};

/** The member's bottles in one state, or all of them. Rows that can't be read are left out. */
async function fetchMyBottles(bottleState?: BottleState): Promise<LoadedBottles> {
  const answer = await fetchMyWines(bottleState);
  const rows = answer?.Results;
  const readable = Array.isArray(rows) ? rows.filter(isBottleRow) : [];
  return {
    ...answer,
    Results: readable.map(mapWineBottleReponseToCellarBottle),
    isIncomplete: readable.length !== rows?.length,
  };
}

/** How ready each wine is to drink. The records are kept by wine, so a report with a nameless row is refused. */
async function fetchMyDrinkability(formula: number) {
  const rows = (await fetchDrinkabilityReport(formula))?.Results ?? [];
  if (!rows.every((row) => row?.iWine)) throw new Error('A row of the report names no wine');
  return { Results: rows.map((row) => ({ ...row, Keywords: row.Wine })) };
}

export const fetchBottlesThunk = createAppThunk('mycellar/fetchBottles', () => fetchMyBottles());
export const fetchCellarThunk = createAppThunk('mycellar/fetchCellar', () => fetchMyBottles(BottleState.IN_MY_CELLAR));
export const fetchPendingThunk = createAppThunk('mycellar/fetchPending', () => fetchMyBottles(BottleState.PENDING));
export const fetchConsumedThunk = createAppThunk('mycellar/fetchConsumed', () => fetchMyBottles(BottleState.CONSUMED));
export const fetchPurchasedThunk = createAppThunk('mycellar/fetchPurchased', () => fetchMyBottles());

export const fetchDrinkabilityThunk = createAppThunk('mycellar/fetchDrinkability', (_: void, { getState }) =>
  fetchMyDrinkability(getState().preferences.displayPreferences.drinkabilityFormula),
);
export const fetchDrinkabilityThunkWithParam = createAppThunk(
  'mycellar/fetchDrinkabilityWithParam',
  fetchMyDrinkability,
);

export const cellarBarcodeSearchThunk = createAppThunk(
  'mycellar/wine/barcodesearch',
  async ({ term }: { term: string }, { rejectWithValue }) => {
    const answer = await searchWineGrouped({ term, method: SearchMethod.UPC });
    return answer?.Summary ? answer : rejectWithValue(undefined);
  },
);

export const cellarScopeSearchImageThunk = createAppThunk(
  'mycellar/wine/search',
  async (form: FormData, { rejectWithValue }) => {
    const answer = await labelSearch(form);
    return answer?.iCapture ? answer : rejectWithValue(undefined);
  },
);
