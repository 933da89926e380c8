import {
  createEntityAdapter,
  createSlice,
  isAnyOf,
  original,
  type EntityState,
  type PayloadAction,
} from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { LabelSearchResponse } from '@/api/records/labelCapture';
import type { WineSearchResponse } from '@/api/records/search';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { DrinkabilityFormula } from '@/constants/preferences';
import type { Status } from '@/constants/status';

import {
  consumeBottleInCellarThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updateBottlesThunk,
} from './bottleThunks';
import {
  cellarBarcodeSearchThunk,
  fetchBottlesThunk,
  fetchCellarThunk,
  fetchConsumedThunk,
  fetchDrinkabilityThunk,
  fetchDrinkabilityThunkWithParam,
  fetchPendingThunk,
  fetchPurchasedThunk,
  type LoadedBottles,
} from './cellarThunks';
import type { BottleChange } from './model/bottles/bottle';
import { getConsumedEdit } from './model/bottles/bottleChanges';
import { mapConsumeCellarBottleToBottle } from './model/bottles/mapBottleRequests';
import type { CellarBottle } from './model/cellarBottles/cellarBottle';
import { getBinOrNone, toCellarBottleChanges, undrunkBottle } from './model/cellarBottles/cellarBottleChanges';
import {
  getFilterRecordKey,
  getInitialScopeFilters,
  type FilterKey,
  type FiltersArray,
  type ScopeFilters,
} from './model/filters/scopeFilters';
import { defaultScopeSortDirectionAndOrderBy } from './model/scopeDefaults';
import {
  COLLECTION_SCOPES,
  toScope,
  type CollectionScope,
  type CollectionSortKey,
  type SortDirection,
} from './model/scopes';
import { takeOverBottles } from './model/cellarBottles/takeOverBottles';
import { toRecords } from './model/cellarBottles/toRecords';

export type ReportRow = DrinkabilityReportRow & { Keywords?: string };

/** The service's counts at the last load. Screens count the bottles themselves. */
type ServerCounts = { Bottles?: number; Wines?: number };

export type MyCellarState = {
  cellarSummary: ServerCounts;
  consumedSummary: ServerCounts;
  purchasedSummary: ServerCounts;
  pendingSummary: ServerCounts;
  orderBy: Record<CollectionScope, CollectionSortKey>;
  sortDirections: Record<CollectionScope, SortDirection>;
  bottles: EntityState<CellarBottle, number>;
  drinkabilityFormula: DrinkabilityFormula;
  drinkability: EntityState<ReportRow, number>;
  filtersArray: FiltersArray;
  fetchStatus: Record<CollectionScope, Status>;
  error: string | null;
  /** One for all scopes. */
  query: string;
  scope: CollectionScope;
  /** Tells open filter and sort widgets to show their defaults again. */
  resetToDefault: boolean;
  labelSearchResult?: LabelSearchResponse;
  barcodeSearchResult?: WineSearchResponse;
};

const bottlesAdapter = createEntityAdapter({ selectId: ({ iBottle }: CellarBottle) => iBottle });
const drinkabilityAdapter = createEntityAdapter({ selectId: ({ iWine }: ReportRow) => iWine });

const forEachScope = <Value>(read: (scope: CollectionScope) => Value) =>
  Object.fromEntries(COLLECTION_SCOPES.map((scope) => [scope, read(scope)])) as Record<CollectionScope, Value>;

const createInitialState = (): MyCellarState => ({
  cellarSummary: {},
  consumedSummary: {},
  purchasedSummary: {},
  pendingSummary: {},
  orderBy: forEachScope((scope) => defaultScopeSortDirectionAndOrderBy[scope].orderBy),
  sortDirections: forEachScope((scope) => defaultScopeSortDirectionAndOrderBy[scope].sortDirection),
  bottles: bottlesAdapter.getInitialState(),
  drinkabilityFormula: DrinkabilityFormula.Available,
  drinkability: drinkabilityAdapter.getInitialState(),
  filtersArray: Object.fromEntries(
    COLLECTION_SCOPES.map((scope) => [getFilterRecordKey(scope), getInitialScopeFilters(scope)]),
  ) as FiltersArray,
  fetchStatus: forEachScope(() => 'idle'),
  error: null,
  query: '',
  scope: 'cellar',
  resetToDefault: false,
});

/** The slice without its drafts: reading thousands of records through them takes seconds on a phone. */
const readPlain = (state: MyCellarState) => original(state) ?? state;

/** One by one: with the adapter's own way each change looks through all records. */
function changeBottles(bottles: MyCellarState['bottles'], ids: readonly number[], changes: Partial<CellarBottle>) {
  for (const id of ids) {
    const bottle = bottles.entities[id];
    if (bottle) Object.assign(bottle, changes);
  }
}

function applyEdits({ entities }: MyCellarState['bottles'], edits: readonly BottleChange[]) {
  for (const { id, changes } of edits) {
    const bottle = entities[id];
    if (bottle) Object.assign(bottle, toCellarBottleChanges(changes, bottle));
  }
}

const BOTTLE_SCOPES = ['cellar', 'consumed', 'pending', 'purchased'] as const;

const setStatus = (state: MyCellarState, scopes: readonly CollectionScope[], status: Status) => {
  for (const scope of scopes) state.fetchStatus[scope] = status;
};

const scopeFetches = [
  { thunk: fetchCellarThunk, scope: 'cellar', summary: 'cellarSummary' },
  { thunk: fetchConsumedThunk, scope: 'consumed', summary: 'consumedSummary' },
  { thunk: fetchPurchasedThunk, scope: 'purchased', summary: 'purchasedSummary' },
  { thunk: fetchPendingThunk, scope: 'pending', summary: 'pendingSummary' },
] as const;

const keepServerCounts = (state: MyCellarState, summary: LoadedBottles['Summary']) => {
  state.purchasedSummary = { Bottles: summary?.Purchased };
  state.consumedSummary = { Bottles: summary?.Consumed };
  state.pendingSummary = { Bottles: summary?.Pending };
};

/** The member's collection, and what is shown of it. Read it through `cellarSelectors`. */
export const cellarSlice = createSlice({
  name: 'mycellar',
  initialState: createInitialState,
  reducers: {
    setScope(state, { payload }: PayloadAction<string>) {
      state.scope = toScope(payload);
    },
    saveQuery(state, { payload }: PayloadAction<string>) {
      state.query = payload;
      state.labelSearchResult = undefined;
      state.barcodeSearchResult = undefined;
    },
    setLabelSearch(state, { payload }: PayloadAction<LabelSearchResponse | undefined>) {
      if (!payload) return;
      state.labelSearchResult = payload;
      state.query = payload.summary?.searchTerm ?? '';
    },
    resetLabelSearchResult(state) {
      state.labelSearchResult = undefined;
      state.query = '';
    },
    resetBarcodeSearch(state) {
      state.barcodeSearchResult = undefined;
      const filters = state.filtersArray[getFilterRecordKey(state.scope)];
      if (filters?.iWines?.length) filters.iWines = [];
    },
    setOrderBy(state, { payload }: PayloadAction<Partial<MyCellarState['orderBy']>>) {
      state.orderBy = { ...state.orderBy, ...payload };
    },
    setSortDirections(state, { payload }: PayloadAction<Partial<MyCellarState['sortDirections']>>) {
      state.sortDirections = { ...state.sortDirections, ...payload };
    },
    resetScopeOrderBySortDirection(state, { payload: scope }: PayloadAction<CollectionScope>) {
      const { orderBy, sortDirection } = defaultScopeSortDirectionAndOrderBy[scope];
      state.orderBy[scope] = orderBy;
      state.sortDirections[scope] = sortDirection;
      state.resetToDefault = true;
    },
    setFiltersArray(state, { payload }: PayloadAction<Partial<FiltersArray>>) {
      for (const [key, changes] of Object.entries(payload) as [keyof FiltersArray, ScopeFilters][]) {
        state.filtersArray[key] = { ...state.filtersArray[key], ...changes };
      }
    },
    resetFilterValue(state, { payload: key }: PayloadAction<FilterKey>) {
      const record = getFilterRecordKey(state.scope);
      state.filtersArray[record] = { ...state.filtersArray[record], [key]: getInitialScopeFilters(state.scope)[key] };
    },
    resetScopedFilters(state) {
      state.filtersArray[getFilterRecordKey(state.scope)] = getInitialScopeFilters(state.scope);
    },
    setResetToDefault(state, { payload }: PayloadAction<boolean>) {
      state.resetToDefault = payload;
    },
    removeBottles(state, { payload }: PayloadAction<{ bottleIds: number[] }>) {
      bottlesAdapter.removeMany(state.bottles, payload.bottleIds);
    },
    updateBottlesState(state, { payload }: PayloadAction<{ bottleIds: number[]; changes: Partial<CellarBottle> }>) {
      changeBottles(state.bottles, payload.bottleIds, payload.changes);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchBottlesThunk.pending, (state) => setStatus(state, BOTTLE_SCOPES, 'loading'))
      .addCase(fetchBottlesThunk.rejected, (state) => setStatus(state, BOTTLE_SCOPES, 'failed'))
      .addCase(fetchBottlesThunk.fulfilled, (state, { payload }) => {
        setStatus(state, BOTTLE_SCOPES, 'succeeded');
        state.error = null;
        keepServerCounts(state, payload.Summary);
        const { bottles } = readPlain(state);
        state.bottles = takeOverBottles(bottles, payload, { isAboutAll: true });
      });

    for (const { thunk, scope, summary } of scopeFetches) {
      builder
        .addCase(thunk.pending, (state) => {
          setStatus(state, [scope], 'loading');
          state.error = null;
        })
        .addCase(thunk.rejected, (state, { error }) => {
          setStatus(state, [scope], 'failed');
          state.error = error.message || 'error';
        })
        .addCase(thunk.fulfilled, (state, { payload }) => {
          setStatus(state, [scope], 'succeeded');
          state.error = null;
          keepServerCounts(state, payload.Summary);
          state[summary] = { ...state[summary], Wines: payload.Summary?.Wines };
          // What one scope leaves out may lie in another.
          state.bottles = takeOverBottles(readPlain(state).bottles, payload, { isAboutAll: false });
        });
    }

    for (const thunk of [fetchDrinkabilityThunk, fetchDrinkabilityThunkWithParam] as const) {
      builder
        .addCase(thunk.pending, (state) => {
          setStatus(state, ['drinkability'], 'loading');
          state.error = null;
        })
        .addCase(thunk.rejected, (state, { error }) => {
          setStatus(state, ['drinkability'], 'failed');
          state.error = error.message || 'error';
        })
        .addCase(thunk.fulfilled, (state, { payload }) => {
          setStatus(state, ['drinkability'], 'succeeded');
          state.error = null;
          const report = toRecords<ReportRow>(payload.Results, ({ iWine }) => iWine);
          if (!isEqual(report, readPlain(state).drinkability)) state.drinkability = report;
        });
    }

    builder
      .addCase(cellarBarcodeSearchThunk.fulfilled, (state, { payload }) => {
        const found = payload.Results?.flatMap(({ Vintages }) => Vintages?.map(({ iWine }) => iWine) ?? []) ?? [];
        const record = getFilterRecordKey(state.scope);
        // No wine has the id -1: a search that finds nothing leaves the scope empty, not unfiltered.
        state.filtersArray[record] = { ...state.filtersArray[record], iWines: [-1, ...found] };
        state.barcodeSearchResult = payload;
      })
      .addCase(updateBottlesThunk.fulfilled, ({ bottles }, { payload = [] }) => applyEdits(bottles, payload))
      .addCase(consumeBottleInCellarThunk.fulfilled, ({ bottles }, { meta: { arg } }) => {
        const consumed = mapConsumeCellarBottleToBottle(arg.wineId, arg.payload) ?? [];
        applyEdits(
          bottles,
          consumed.map((changes) => ({ id: changes.iBottle, changes })),
        );
      })
      .addCase(relocateBottlesThunk.fulfilled, ({ bottles }, { payload: { inventory, location, bin } }) => {
        changeBottles(bottles, inventory, { location, ...getBinOrNone(bin) });
      })
      .addCase(undrinkBottlesThunk.fulfilled, ({ bottles }, { payload: { bottleIds } }) => {
        changeBottles(bottles, bottleIds, undrunkBottle);
      })
      .addMatcher(
        isAnyOf(editConsumedBottlesThunk.fulfilled, editConsumedCellarBottlesThunk.fulfilled),
        ({ bottles }, { payload }) => {
          if (payload.consumptionType === ConsumptionTypeKey.DELETE_BOTTLE) {
            bottlesAdapter.removeMany(bottles, payload.inventory);
            return;
          }
          const changes = getConsumedEdit(payload);
          applyEdits(
            bottles,
            payload.inventory.map((id) => ({ id, changes })),
          );
        },
      );
  },
});

export const {
  setScope,
  saveQuery,
  setLabelSearch,
  resetLabelSearchResult,
  resetBarcodeSearch,
  setOrderBy,
  setSortDirections,
  resetScopeOrderBySortDirection,
  setFiltersArray,
  resetFilterValue,
  resetScopedFilters,
  setResetToDefault,
  removeBottles,
  updateBottlesState,
} = cellarSlice.actions;
