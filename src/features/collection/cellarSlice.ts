import { createEntityAdapter, createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { LabelSearchResponse } from '@/api/records/labelCapture';
import type { WineSearchResponse } from '@/api/records/search';
import { BottleState } from '@/constants/bottles';
import type { RootState } from '@/store/store';

import type { CellarBottle } from './model/cellarBottle';

const bottlesAdapter = createEntityAdapter({ selectId: ({ iBottle }: CellarBottle) => iBottle });

export type MyCellarState = {
  bottles: ReturnType<typeof bottlesAdapter.getInitialState>;
  query: string;
  /** Tells open filter and sort widgets to show their defaults again. */
  resetToDefault: boolean;
  labelSearchResult?: LabelSearchResponse;
  barcodeSearchResult?: WineSearchResponse;
};

const initialState: MyCellarState = {
  bottles: bottlesAdapter.getInitialState(),
  query: '',
  resetToDefault: false,
};

export const cellarSlice = createSlice({
  name: 'mycellar',
  initialState,
  reducers: {
    setResetToDefault(state, { payload }: PayloadAction<boolean>) {
      state.resetToDefault = payload;
    },
  },
});

export const { setResetToDefault } = cellarSlice.actions;

export const selectResetToDefault = (state: RootState) => state.mycellar.resetToDefault;
export const selectBottles = bottlesAdapter.getSelectors((state: RootState) => state.mycellar.bottles).selectAll;

const sum = (bottles: CellarBottle[], field: 'value' | 'price') =>
  bottles.reduce((total, bottle) => total + (bottle[field] || 0), 0);

export const selectCellarSummary = createSelector(selectBottles, (bottles) => {
  const stored = bottles.filter(({ bottleState }) => bottleState === BottleState.IN_MY_CELLAR);
  return {
    Wines: new Set(stored.map(({ iWine }) => iWine)).size,
    Bottles: stored.length,
    Value: sum(stored, 'value'),
    Price: sum(stored, 'price'),
  };
});
