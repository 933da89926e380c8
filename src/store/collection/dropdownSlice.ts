import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { createMigrate } from 'redux-persist';

import * as records from '@/api/records/referenceLists';
import type {
  BinRecord,
  CountryRecord,
  CurrencyRecord,
  LocaleRecord,
  LocationRecord,
  StoreRecord,
} from '@/api/records/referenceLists';
import * as lists from '@/api/referenceLists';
import { createAppThunk } from '@/store/createAppThunk';
import { addFields, dropFields } from '@/store/persistence/migrateFields';
import type { Persistence } from '@/store/persistence/persisted';
import type { RootState } from '@/store/store';
import { storedRecord } from '@/utils/parsing/schema';

import { sortListAlphabetically } from './model/sortListAlphabetically';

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

type WinePlace = { country?: string; region?: string; subregion?: string };

export const fetchBinsThunk = createAppThunk('dropdown/fetchBinsThunk', lists.fetchBottleBins);
export const fetchBottleLocationsThunk = createAppThunk(
  'dropdown/fetchBottleLocationsThunk',
  lists.fetchBottleLocations,
);
export const fetchStoresThunk = createAppThunk('dropdown/fetchStoresThunk', lists.fetchStores);
export const fetchLocalesThunk = createAppThunk('dropdown/fetchLocales', lists.fetchLocales);
export const fetchCurrenciesThunk = createAppThunk('dropdown/fetchCurrenciesThunk', lists.fetchCurrencies);
export const fetchCountriesThunk = createAppThunk('dropdown/fetchCountriesThunk', lists.fetchCountries);
export const fetchBottleConsumptionTypesThunk = createAppThunk(
  'dropdown/fetchBottleConsumptionTypesThunk',
  lists.fetchBottleConsumptionTypes,
);
export const fetchWineTypesThunk = createAppThunk('dropdown/fetchWineTypesThunk', lists.fetchWineTypes);
export const fetchVarietalsThunk = createAppThunk(
  'dropdown/searchFilter/fetchVarietalsThunk',
  ({ country, region, subregion, colorType }: WinePlace & { colorType?: string }) =>
    lists.fetchWineVarieties(colorType, country, region, subregion),
);
export const fetchRegionsThunk = createAppThunk('dropdown/searchFilter/fetchRegionsThunk', (country?: string) =>
  lists.fetchRegions(country),
);
export const fetchSubRegionsThunk = createAppThunk(
  'dropdown/searchFilter/fetchSubRegionsThunk',
  ({ country, region }: WinePlace) => lists.fetchSubRegions(country, region),
);
export const fetchAppellationsThunk = createAppThunk(
  'dropdown/searchFilter/fetchAppellationsThunk',
  ({ country, region, subregion }: WinePlace) => lists.fetchAppellations(country, region, subregion),
);

/** Options for forms and settings: from the service, plus those that the member has added since. */
export const dropdownSlice = createSlice({
  name: 'dropdown',
  initialState,
  reducers: {
    addNewBin({ bins }, { payload }: PayloadAction<BinRecord>) {
      if (bins.some(({ Bin, Location }) => Bin === payload.Bin && Location === payload.Location)) return;
      bins.push(payload);
      sortListAlphabetically({ list: bins, key: 'Bin' });
    },
    addNewLocation({ locations }, { payload }: PayloadAction<LocationRecord>) {
      if (locations.some(({ Location }) => Location === payload.Location)) return;
      locations.push(payload);
      sortListAlphabetically({ list: locations, key: 'Location' });
    },
    addNewStore({ stores }, { payload }: PayloadAction<StoreRecord>) {
      if (!payload.StoreName || stores.some(({ StoreName }) => StoreName === payload.StoreName)) return;
      stores.push(payload);
      sortListAlphabetically({ list: stores, key: 'StoreName' });
    },
  },
  extraReducers: (builder) => {
    const replaceList =
      <List extends keyof DropdownState>(list: List) =>
      (state: DropdownState, { payload }: PayloadAction<DropdownState[List]>) => {
        state[list] = payload;
      };
    builder
      .addCase(fetchBinsThunk.fulfilled, replaceList('bins'))
      .addCase(fetchBottleLocationsThunk.fulfilled, replaceList('locations'))
      .addCase(fetchStoresThunk.fulfilled, replaceList('stores'))
      .addCase(fetchLocalesThunk.fulfilled, replaceList('locales'))
      .addCase(fetchCurrenciesThunk.fulfilled, replaceList('currencies'))
      .addCase(fetchCountriesThunk.fulfilled, replaceList('countries'))
      .addCase(fetchBottleConsumptionTypesThunk.fulfilled, replaceList('consumptionTypes'))
      .addCase(fetchWineTypesThunk.fulfilled, replaceList('wineTypes'))
      .addCase(fetchVarietalsThunk.fulfilled, replaceList('varietals'))
      .addCase(fetchRegionsThunk.fulfilled, replaceList('regions'))
      .addCase(fetchSubRegionsThunk.fulfilled, replaceList('subRegions'))
      .addCase(fetchAppellationsThunk.fulfilled, replaceList('appellations'));
  },
});

export const { addNewBin, addNewLocation, addNewStore } = dropdownSlice.actions;

export const dropdownPersistence: Persistence<DropdownState> = {
  key: 'dropdown',
  version: 2,
  fields: {
    bins: storedRecord(records.bin.fields),
    locations: storedRecord(records.location.fields),
    locales: storedRecord(records.locale.fields),
    stores: storedRecord(records.store.fields),
    currencies: storedRecord(records.currency.fields),
    countries: storedRecord(records.country.fields),
  },
  migrate: createMigrate({ 1: addFields({ locales: [] }), 2: dropFields('bottleSizes') }),
};

const selectList =
  <List extends keyof DropdownState>(list: List) =>
  (state: RootState) =>
    state.dropdown[list];

export const selectBins = selectList('bins');
export const selectLocations = selectList('locations');
export const selectLocales = selectList('locales');
export const selectStores = selectList('stores');
export const selectCurrencies = selectList('currencies');
/** @public */
export const selectConsumptionTypes = selectList('consumptionTypes');
export const selectCountries = selectList('countries');
/** @public */
export const selectWineTypes = selectList('wineTypes');
/** @public */
export const selectVarietals = selectList('varietals');
/** @public */
export const selectRegions = selectList('regions');
/** @public */
export const selectSubRegions = selectList('subRegions');
/** @public */
export const selectAppellations = selectList('appellations');
