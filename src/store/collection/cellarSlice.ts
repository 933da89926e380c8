import { createSlice, isAnyOf, original, type PayloadAction } from '@reduxjs/toolkit';
import { isEqual } from 'es-toolkit/predicate/isEqual';

import type { DrinkabilityReportRow } from '@/api/records/bottle';
import type { LabelSearchResponse } from '@/api/records/labelCapture';
import type { GroupedWineSearchResponse } from '@/api/records/search';
import { ConsumptionTypeKey } from '@/constants/bottles';
import { DrinkabilityFormula } from '@/constants/preferences';
import type { Status } from '@/constants/status';
import { omitNonVintage } from '@/store/search/model/labelText';
import { listRecords, toRecords, type Records } from '@/utils/records';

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
  fetchBottlesOfWineThunk,
  fetchBottlesThunk,
  fetchCellarThunk,
  fetchConsumedThunk,
  fetchDrinkabilityThunk,
  refetchBottlesOfWineThunk,
  fetchPendingThunk,
  fetchPurchasedThunk,
  type LoadedBottles,
} from './cellarThunks';
import type { BottleChange } from './model/bottles/bottle';
import { getConsumedEdit } from './model/bottles/bottleChanges';
import { mapConsumeCellarBottleToBottle } from './model/bottles/mapBottleRequests';
import type { CellarBottle } from './model/cellarBottles/cellarBottle';
import { getBinOrNone, toCellarBottleChanges, undrunkBottle } from './model/cellarBottles/cellarBottleChanges';
import { mergeBottles } from './model/cellarBottles/mergeBottles';
import {
  getFilterRecordKey,
  getInitialScopeFilters,
  type FilterKey,
  type FiltersByScope,
  type ScopeFilters,
} from './model/filters/scopeFilters';
import { defaultScopeSortDirectionAndOrderBy } from './model/scopeDefaults';
import {
  BOTTLE_SCOPES,
  COLLECTION_SCOPES,
  toScope,
  type CollectionScope,
  type CollectionSortKey,
  type SortDirection,
} from './model/scopes';

export type ReportRow = DrinkabilityReportRow & {
  Keywords?: string;
  /** The requested formula. The service may send the same rows for each, and the lists only update if rows change. */
  Formula?: number;
};

/** The service's counts at the last load. Screens count the bottles themselves. */
type ServerCounts = { Bottles?: number; Wines?: number };

export type MyCellarState = {
  cellarSummary: ServerCounts;
  consumedSummary: ServerCounts;
  purchasedSummary: ServerCounts;
  pendingSummary: ServerCounts;
  orderBy: Record<CollectionScope, CollectionSortKey>;
  sortDirections: Record<CollectionScope, SortDirection>;
  bottles: Records<CellarBottle>;
  drinkabilityFormula: DrinkabilityFormula;
  drinkability: Records<ReportRow>;
  /** Id of the latest request. Responses to earlier ones are stale and ignored: they may use another formula. */
  reportRequest?: string;
  filtersArray: FiltersByScope;
  fetchStatus: Record<CollectionScope, Status>;
  error: string | null;
  /** Shared by all scopes. */
  query: string;
  scope: CollectionScope;
  /** Resets open filter and sort widgets to their defaults; they set it back to false. */
  resetToDefault: boolean;
  labelSearchResult?: LabelSearchResponse;
  barcodeSearchResult?: GroupedWineSearchResponse;
};

const forEachScope = <Value>(read: (scope: CollectionScope) => Value) =>
  Object.fromEntries(COLLECTION_SCOPES.map((scope) => [scope, read(scope)])) as Record<CollectionScope, Value>;

const createInitialState = (): MyCellarState => ({
  cellarSummary: {},
  consumedSummary: {},
  purchasedSummary: {},
  pendingSummary: {},
  orderBy: forEachScope((scope) => defaultScopeSortDirectionAndOrderBy[scope].orderBy),
  sortDirections: forEachScope((scope) => defaultScopeSortDirectionAndOrderBy[scope].sortDirection),
  bottles: { ids: [], entities: {} },
  drinkabilityFormula: DrinkabilityFormula.Available,
  drinkability: { ids: [], entities: {} },
  filtersArray: Object.fromEntries(
    COLLECTION_SCOPES.map((scope) => [getFilterRecordKey(scope), getInitialScopeFilters(scope)]),
  ) as FiltersByScope,
  fetchStatus: forEachScope(() => 'idle'),
  error: null,
  query: '',
  scope: 'cellar',
  resetToDefault: false,
});

/**
 * The slice as it was before the reducer, without Immer drafts, through which a low-end phone takes 0.1 s to read 5,000
 * bottles. Reducers that assign as many replace other fields instead of mutating them: if any field is a draft, Immer
 * searches all assigned records for drafts, which takes as long.
 */
const readPlain = (state: MyCellarState) => original(state)!;

function dropBottles(state: MyCellarState, ids: readonly number[]) {
  const dropped = new Set(ids);
  const bottles = listRecords(readPlain(state).bottles);
  const remaining = bottles.filter(({ iBottle }) => !dropped.has(iBottle));
  if (remaining.length < bottles.length) state.bottles = toRecords(remaining, ({ iBottle }) => iBottle);
}

function changeBottles(state: MyCellarState, ids: readonly number[], changes: Partial<CellarBottle>) {
  for (const id of ids) {
    const bottle = state.bottles.entities[id];
    if (bottle) Object.assign(bottle, changes);
  }
}

/** The sort key of the bottles in this bin, by which lists group them. */
const findBinSort = (state: MyCellarState, bin: string | undefined) =>
  bin ? listRecords(readPlain(state).bottles).find((bottle) => bottle.bin === bin)?.binSort : undefined;

/** The edits of one request, which has the same changes for each bottle. */
function applyEdits(state: MyCellarState, edits: readonly BottleChange[]) {
  const binSort = findBinSort(state, edits[0]?.changes.Bin);
  for (const { id, changes } of edits) {
    const bottle = state.bottles.entities[id];
    if (bottle) Object.assign(bottle, toCellarBottleChanges(changes, bottle, binSort));
  }
}

const setStatus = (state: MyCellarState, scopes: readonly CollectionScope[], status: Status) => {
  const changes = Object.fromEntries(scopes.map((scope) => [scope, status]));
  state.fetchStatus = { ...readPlain(state).fetchStatus, ...changes };
};

const scopeFetches = [
  { thunk: fetchCellarThunk, scope: 'cellar', summary: 'cellarSummary' },
  { thunk: fetchConsumedThunk, scope: 'consumed', summary: 'consumedSummary' },
  { thunk: fetchPurchasedThunk, scope: 'purchased', summary: 'purchasedSummary' },
  { thunk: fetchPendingThunk, scope: 'pending', summary: 'pendingSummary' },
] as const;

/** `Wines` counts the wines in the response, which may cover a single scope. */
function keepServerCounts(
  state: MyCellarState,
  summary: LoadedBottles['Summary'],
  scopeSummary?: (typeof scopeFetches)[number]['summary'],
) {
  const counts: Pick<MyCellarState, (typeof scopeFetches)[number]['summary']> = {
    cellarSummary: readPlain(state).cellarSummary,
    purchasedSummary: { Bottles: summary?.Purchased },
    consumedSummary: { Bottles: summary?.Consumed },
    pendingSummary: { Bottles: summary?.Pending },
  };
  if (scopeSummary) counts[scopeSummary] = { ...counts[scopeSummary], Wines: summary?.Wines };
  Object.assign(state, counts);
}

/** The member's collection, with its filters, sort orders and search. Read it through `cellarSelectors`. */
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
      state.query = omitNonVintage(payload.summary?.searchTerm ?? '');
      state.labelSearchResult = payload.summary
        ? { ...payload, summary: { ...payload.summary, searchTerm: state.query } }
        : payload;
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
    setFiltersArray(state, { payload }: PayloadAction<Partial<FiltersByScope>>) {
      for (const [key, changes] of Object.entries(payload) as [keyof FiltersByScope, ScopeFilters][]) {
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
      dropBottles(state, payload.bottleIds);
    },
    updateBottlesState(state, { payload }: PayloadAction<{ bottleIds: number[]; changes: Partial<CellarBottle> }>) {
      changeBottles(state, payload.bottleIds, payload.changes);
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
        state.bottles = mergeBottles(readPlain(state).bottles, payload, { isAboutAll: true });
      });

    for (const thunk of [fetchBottlesOfWineThunk, refetchBottlesOfWineThunk] as const) {
      builder.addCase(thunk.fulfilled, (state, { payload }) => {
        state.bottles = mergeBottles(readPlain(state).bottles, payload, { isAboutAll: false });
      });
    }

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
          keepServerCounts(state, payload.Summary, summary);
          // Bottles that are missing here may be in another scope.
          state.bottles = mergeBottles(readPlain(state).bottles, payload, { isAboutAll: false });
        });
    }

    builder
      .addCase(fetchDrinkabilityThunk.pending, (state, { meta }) => {
        setStatus(state, ['drinkability'], 'loading');
        state.error = null;
        state.reportRequest = meta.requestId;
      })
      .addCase(fetchDrinkabilityThunk.rejected, (state, { error, meta }) => {
        if (meta.requestId !== state.reportRequest) return;
        setStatus(state, ['drinkability'], 'failed');
        state.error = error.message || 'error';
      })
      .addCase(fetchDrinkabilityThunk.fulfilled, (state, { payload, meta }) => {
        if (meta.requestId !== state.reportRequest) return;
        setStatus(state, ['drinkability'], 'succeeded');
        state.error = null;
        const report = toRecords<ReportRow>(payload.Results, ({ iWine }) => iWine);
        if (!isEqual(report, readPlain(state).drinkability)) state.drinkability = report;
      })
      .addCase(cellarBarcodeSearchThunk.fulfilled, (state, { payload }) => {
        const found = payload.Results.flatMap(({ Vintages }) => Vintages.map(({ iWine }) => iWine));
        const record = getFilterRecordKey(state.scope);
        // No wine has the id -1: a search without results leaves the scope empty instead of unfiltered.
        state.filtersArray[record] = { ...state.filtersArray[record], iWines: [-1, ...found] };
        state.barcodeSearchResult = payload;
      })
      .addCase(updateBottlesThunk.fulfilled, (state, { payload = [] }) => applyEdits(state, payload))
      .addCase(consumeBottleInCellarThunk.fulfilled, (state, { meta: { arg } }) => {
        const consumed = mapConsumeCellarBottleToBottle(arg.wineId, arg.payload) ?? [];
        applyEdits(
          state,
          consumed.map((changes) => ({ id: changes.iBottle, changes })),
        );
      })
      .addCase(relocateBottlesThunk.fulfilled, (state, { payload: { inventory, location, bin } }) => {
        changeBottles(state, inventory, { location, ...getBinOrNone(bin, findBinSort(state, bin)) });
      })
      .addCase(undrinkBottlesThunk.fulfilled, (state, { payload: { bottleIds } }) => {
        changeBottles(state, bottleIds, undrunkBottle);
      })
      .addMatcher(
        isAnyOf(editConsumedBottlesThunk.fulfilled, editConsumedCellarBottlesThunk.fulfilled),
        (state, { payload }) => {
          if (payload.consumptionType === ConsumptionTypeKey.DELETE_BOTTLE) {
            dropBottles(state, payload.inventory);
            return;
          }
          const changes = getConsumedEdit(payload);
          applyEdits(
            state,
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
