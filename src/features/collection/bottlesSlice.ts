import { createEntityAdapter, createSlice } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';

import type { WinePurchase } from '@/api/records/purchase';
import type { Status } from '@/constants/status';
import type { Persistence } from '@/store/persisted';

import type { Bottle } from './model/bottles/bottle';

const purchasesAdapter = createEntityAdapter({
  selectId: ({ iPurchase }: WinePurchase) => iPurchase,
  sortComparer: (a, b) => Date.parse(b.PurchaseDate ?? '') - Date.parse(a.PurchaseDate ?? ''),
});
const bottlesAdapter = createEntityAdapter({ selectId: ({ iBottle }: Bottle) => iBottle });

const initialState = {
  purchases: purchasesAdapter.getInitialState(),
  bottles: bottlesAdapter.getInitialState(),
  status: 'idle' as Status,
};

export type BottlesState = typeof initialState;

/** Bottles and purchases of the wines that the member is looking at. */
export const bottlesSlice = createSlice({ name: 'bottles', initialState, reducers: {} });

export const bottlesPersistence: Persistence<BottlesState> = {
  key: 'bottles',
  version: 1,
  migrate: createMigrate({
    1: (stored) => ({ ...stored, purchases: purchasesAdapter.getInitialState() }) as unknown as PersistedState,
  }),
  blacklist: ['bottles', 'purchases'],
};
