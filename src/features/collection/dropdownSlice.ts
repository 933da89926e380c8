import { createSlice } from '@reduxjs/toolkit';
import { createMigrate, type PersistedState } from 'redux-persist';

import type {
  BinRecord,
  CountryRecord,
  CurrencyRecord,
  LocaleRecord,
  LocationRecord,
  StoreRecord,
} from '@/api/records/referenceLists';
import { fetchCurrencies, fetchLocales } from '@/api/referenceLists';
import { createAppThunk } from '@/store/createAppThunk';
import type { Persistence } from '@/store/persisted';
import type { RootState } from '@/store/store';

export type DropdownState = {
  bins: BinRecord[];
  locations: LocationRecord[];
  locales: LocaleRecord[];
  stores: StoreRecord[];
  currencies: CurrencyRecord[];
  consumptionTypes: unknown[];
  countries: CountryRecord[];
  wineTypes: unknown[];
  varietals: unknown[];
  regions: unknown[];
  subRegions: unknown[];
  appellations: unknown[];
};

const initialState: DropdownState = {
  bins: [],
  locations: [],
  locales: [],
  stores: [],
  currencies: [],
  consumptionTypes: [],
  countries: [],
  wineTypes: [],
  varietals: [],
  regions: [],
  subRegions: [],
  appellations: [],
};

export const fetchLocalesThunk = createAppThunk('dropdown/fetchLocales', async () => (await fetchLocales()) ?? []);

export const fetchCurrenciesThunk = createAppThunk(
  'dropdown/fetchCurrenciesThunk',
  async () => (await fetchCurrencies()) ?? [],
);

export const dropdownSlice = createSlice({
  name: 'dropdown',
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      .addCase(fetchLocalesThunk.fulfilled, (state, { payload }) => {
        state.locales = payload;
      })
      .addCase(fetchCurrenciesThunk.fulfilled, (state, { payload }) => {
        state.currencies = payload;
      });
  },
});

const migrations = {
  1: (stored: PersistedState) => ({ ...stored, locales: [] }) as PersistedState,
  2: (stored: PersistedState) => {
    const { bottleSizes, ...kept } = stored as PersistedState & { bottleSizes?: unknown };
    return kept as PersistedState;
  },
};

export const dropdownPersistence: Persistence<DropdownState> = {
  key: 'dropdown',
  version: 2,
  migrate: createMigrate(migrations),
};

export const selectLocales = (state: RootState) => state.dropdown.locales;
export const selectCurrencies = (state: RootState) => state.dropdown.currencies;
