import { fetchDrinkabilityReport, fetchMyWines } from '@/api/bottles';
import { labelSearch } from '@/api/labelCaptures';
import type { CellarListResponse, DrinkabilityReportRow, WineBottleResponse } from '@/api/records/bottle';
import { searchWineGrouped } from '@/api/wineSearch';
import { BottleState } from '@/constants/bottles';
import { DrinkabilityFormula, type DrinkabilityFormulaName } from '@/constants/preferences';
import { SearchMethod } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';
import { readLabelSearch } from '@/store/search/model/readSearchAnswers';
import { readId, readNumber } from '@/utils/readValue';

import type { CellarBottle } from './model/cellarBottles/cellarBottle';
import { readBottleRow } from './model/cellarBottles/readBottleRow';

export type LoadedBottles = Partial<Pick<CellarListResponse, 'Summary'>> & {
  Results: CellarBottle[];
  /** Bottles that the answer names without saying enough of them: what is known of them stays. */
  unreadable?: number[];
};

/**
 * The member's bottles in one state, or all of them. An answer without a list of them tells nothing: taken for an empty
 * one it would empty the cellar.
 */
async function fetchMyBottles(bottleState?: BottleState): Promise<LoadedBottles> {
  const answer = await fetchMyWines(bottleState);
  const rows = answer?.Results;
  if (!Array.isArray(rows)) throw new Error('The answer holds no bottles');
  const Results: CellarBottle[] = [];
  const unreadable: number[] = [];
  for (const row of rows) {
    const bottle = readBottleRow(row);
    const iBottle = bottle ? undefined : readId((row as WineBottleResponse | null)?.iBottle);
    if (bottle) Results.push(bottle);
    else if (iBottle !== undefined) unreadable.push(iBottle);
  }
  if (rows.length && !Results.length) throw new Error('No bottle of the answer can be read');
  return { ...answer, Results, unreadable };
}

const formulas = Object.keys(DrinkabilityFormula) as DrinkabilityFormulaName[];

/** How ready each wine is to drink. A row that names no wine is left out, as is a score that is no number. */
async function fetchMyDrinkability(formula: number) {
  const rows = (await fetchDrinkabilityReport(formula))?.Results;
  if (!Array.isArray(rows)) throw new Error('The answer holds no report');
  const Results = rows.flatMap((row: DrinkabilityReportRow | null) => {
    const iWine = readId(row?.iWine);
    if (!row || iWine === undefined) return [];
    const scores = Object.fromEntries(formulas.map((name) => [name, readNumber(row[name])]));
    return [{ ...row, ...scores, iWine, Keywords: row.Wine }];
  });
  return { Results };
}

export const fetchBottlesThunk = createAppThunk('mycellar/fetchBottles', () => fetchMyBottles(), {
  reads: ['bottles'],
});
export const fetchCellarThunk = createAppThunk('mycellar/fetchCellar', () => fetchMyBottles(BottleState.IN_MY_CELLAR), {
  reads: ['bottles'],
});
export const fetchPendingThunk = createAppThunk('mycellar/fetchPending', () => fetchMyBottles(BottleState.PENDING), {
  reads: ['bottles'],
});
export const fetchConsumedThunk = createAppThunk('mycellar/fetchConsumed', () => fetchMyBottles(BottleState.CONSUMED), {
  reads: ['bottles'],
});
export const fetchPurchasedThunk = createAppThunk('mycellar/fetchPurchased', () => fetchMyBottles(), {
  reads: ['bottles'],
});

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
  async (form: FormData, { rejectWithValue }) => readLabelSearch(await labelSearch(form)) ?? rejectWithValue(undefined),
);
