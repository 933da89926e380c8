import { createEntityAdapter, createSelector, createSlice, isAnyOf } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';

import type { WinePurchase } from '@/api/records/purchase';
import { ConsumptionTypeKey } from '@/constants/bottles';
import type { Status } from '@/constants/status';
import { addFields } from '@/store/persistence/migrateFields';
import type { Persistence } from '@/store/persistence/persisted';
import type { RootState } from '@/store/store';

import {
  addBottleThunk,
  consumeBottleInCellarThunk,
  consumeBottleNotInCellarThunk,
  deleteBottlesThunk,
  editConsumedBottlesThunk,
  editConsumedCellarBottlesThunk,
  fetchBottleThunk,
  fetchMyBottlesByWineThunk,
  fetchWineBottlesThunk,
  getWinePurchasesThunk,
  relocateBottlesThunk,
  undrinkBottlesThunk,
  updateBottlesThunk,
  updatePurchaseThunk,
} from './bottleThunks';
import { fetchBottlesOfWineThunk, fetchBottlesThunk, refetchBottlesOfWineThunk } from './cellarThunks';
import type { Bottle, BottleChange } from './model/bottles/bottle';
import {
  getConsumedEdit,
  omitForeignPrice,
  getPurchaseChanges,
  getRelocation,
  undrunk,
} from './model/bottles/bottleChanges';

const getTime = ({ PurchaseDate }: WinePurchase) => Date.parse(PurchaseDate ?? '') || 0;

const purchasesAdapter = createEntityAdapter({
  selectId: ({ iPurchase }: WinePurchase) => iPurchase,
  sortComparer: (a, b) => getTime(b) - getTime(a),
});
const bottlesAdapter = createEntityAdapter({ selectId: ({ iBottle }: Bottle) => iBottle });

const initialState = {
  purchases: purchasesAdapter.getInitialState(),
  bottles: bottlesAdapter.getInitialState(),
  status: 'idle' as Status,
};

export type BottlesState = typeof initialState;

/**
 * Those of other wines stay: a screen of one may be open below. The service may name the wine only once, outside the
 * purchases.
 */
const replacePurchases = ({ purchases }: BottlesState, wineId: number, ofWine: readonly WinePurchase[]) => {
  const others = Object.values(purchases.entities).filter(({ iWine }) => iWine !== wineId);
  purchasesAdapter.setAll(purchases, [...others, ...ofWine.map((purchase) => ({ ...purchase, iWine: wineId }))]);
};

const changeAll = ({ bottles }: BottlesState, ids: readonly number[], changes: Partial<Bottle>) => {
  bottlesAdapter.updateMany(
    bottles,
    ids.map((id) => ({ id, changes })),
  );
};

const applyEdits = ({ bottles }: BottlesState, edits: readonly BottleChange[]) => {
  for (const { id, changes } of edits) {
    const bottle = bottles.entities[id];
    if (bottle) Object.assign(bottle, omitForeignPrice(changes, bottle));
  }
};

const isConsumedEdit = isAnyOf(editConsumedBottlesThunk.fulfilled, editConsumedCellarBottlesThunk.fulfilled);
const hasCollectionRows = isAnyOf(
  fetchBottlesThunk.fulfilled,
  fetchBottlesOfWineThunk.fulfilled,
  refetchBottlesOfWineThunk.fulfilled,
);
const isFetching = isAnyOf(fetchWineBottlesThunk.pending, fetchMyBottlesByWineThunk.pending, fetchBottleThunk.pending);
const hasFailed = isAnyOf(
  fetchWineBottlesThunk.rejected,
  fetchMyBottlesByWineThunk.rejected,
  fetchBottleThunk.rejected,
);
const hasSucceeded = isAnyOf(
  fetchWineBottlesThunk.fulfilled,
  fetchMyBottlesByWineThunk.fulfilled,
  fetchBottleThunk.fulfilled,
  updateBottlesThunk.fulfilled,
  updatePurchaseThunk.fulfilled,
  editConsumedBottlesThunk.fulfilled,
  editConsumedCellarBottlesThunk.fulfilled,
);

/** Bottles and purchases of the wines that the member has opened. Only the results of requests change them. */
export const bottlesSlice = createSlice({
  name: 'bottles',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(getWinePurchasesThunk.fulfilled, (state, { payload, meta }) => {
        replacePurchases(state, meta.arg, payload.purchases ?? []);
        bottlesAdapter.upsertMany(state.bottles, payload.bottles ?? []);
      })
      .addCase(updatePurchaseThunk.fulfilled, (state, { payload: purchases, meta }) => {
        if (!purchases.length) return;
        replacePurchases(state, meta.arg.wineId, purchases);
        bottlesAdapter.updateMany(state.bottles, getPurchaseChanges(purchases));
      })
      .addCase(consumeBottleInCellarThunk.fulfilled, (state, { payload = [] }) => {
        const { entities } = state.bottles;
        bottlesAdapter.upsertMany(
          state.bottles,
          // Partial bottles, which have no size, can only update those in the store.
          payload.filter(({ iBottle, Size }) => Size !== undefined || entities[iBottle]),
        );
      })
      .addCase(relocateBottlesThunk.fulfilled, (state, { payload: { inventory, location, bin } }) =>
        changeAll(state, inventory, getRelocation(location, bin)),
      )
      .addCase(undrinkBottlesThunk.fulfilled, (state, { payload }) => changeAll(state, payload.bottleIds, undrunk))
      .addCase(updateBottlesThunk.fulfilled, (state, { payload }) => applyEdits(state, payload))
      .addCase(deleteBottlesThunk.fulfilled, (state, { payload }) => {
        bottlesAdapter.removeMany(state.bottles, payload.inventory);
      })
      .addCase(fetchMyBottlesByWineThunk.fulfilled, (state, { payload, meta }) => {
        if (!payload) return;
        // The response contains all bottles of the wine: the others were deleted elsewhere.
        const left = new Set(payload.map(({ iBottle }) => iBottle));
        const cached = Object.values(state.bottles.entities).filter(({ iWine }) => iWine === meta.arg);
        const removed = cached.flatMap(({ iBottle }) => (left.has(iBottle) ? [] : iBottle));
        bottlesAdapter.removeMany(state.bottles, removed);
      })
      .addMatcher(isConsumedEdit, (state, { payload }) => {
        if (payload.consumptionType === ConsumptionTypeKey.DELETE_BOTTLE) {
          bottlesAdapter.removeMany(state.bottles, payload.inventory);
        } else {
          const changes = getConsumedEdit(payload);
          applyEdits(
            state,
            payload.inventory.map((id) => ({ id, changes })),
          );
        }
      })
      .addMatcher(
        isAnyOf(addBottleThunk.fulfilled, fetchWineBottlesThunk.fulfilled, fetchMyBottlesByWineThunk.fulfilled),
        (state, { payload }) => {
          bottlesAdapter.upsertMany(state.bottles, payload ?? []);
        },
      )
      .addMatcher(
        isAnyOf(consumeBottleNotInCellarThunk.fulfilled, fetchBottleThunk.fulfilled),
        (state, { payload }) => {
          if (payload) bottlesAdapter.upsertOne(state.bottles, payload);
        },
      )
      // Responses for the wine's page may contain only the cost as entered, not the price and value.
      .addMatcher(hasCollectionRows, ({ bottles }, { payload }) => {
        const cached = new Set(bottles.ids);
        for (const { iBottle, price: Price, value: Value, currency: Currency } of payload.Results) {
          if (cached.has(iBottle)) Object.assign(bottles.entities[iBottle]!, { Price, Value, Currency });
        }
      })
      .addMatcher(isFetching, (state) => {
        state.status = 'loading';
      })
      .addMatcher(hasFailed, (state) => {
        state.status = 'failed';
      })
      .addMatcher(hasSucceeded, (state) => {
        state.status = 'succeeded';
      });
  },
});

const migrate = createMigrate({ 1: addFields({ purchases: purchasesAdapter.getInitialState() }) });

export const bottlesPersistence: Persistence<BottlesState> = {
  key: 'bottles',
  version: 1,
  // A request in flight when the app stopped never finishes.
  migrate: async (stored, version) => {
    const state = (await migrate(stored, version)) as (PersistedState & Partial<BottlesState>) | undefined;
    return state?.status === 'loading' ? { ...state, status: 'idle' } : state;
  },
  blacklist: ['bottles', 'purchases'],
};

const selectStoredBottles = (state: RootState) => state.bottles.bottles;

export const selectBottlesState = (state: RootState) => state.bottles.status;
export const selectLoadingBottles = (state: RootState) => selectBottlesState(state) === 'loading';
export const { selectAll: selectAllBottles, selectById: selectBottleById } =
  bottlesAdapter.getSelectors(selectStoredBottles);
export const selectBottlesByIds = createSelector(
  [selectStoredBottles, (_: RootState, ids: readonly number[]) => ids],
  ({ entities }, ids) => ids.flatMap((id) => entities[id] ?? []),
);
export const selectBottlesByWineId = createSelector(
  [selectAllBottles, (_: RootState, iWine: number) => iWine],
  (bottles, iWine) => bottles.filter((bottle) => bottle.iWine === iWine),
);
export const { selectAll: selectAllPurchases, selectById: selectPurchaseById } = purchasesAdapter.getSelectors(
  (state: RootState) => state.bottles.purchases,
);
