import { mapValues } from 'es-toolkit/object/mapValues';
import { createMigrate, type MigrationManifest, type PersistedState } from 'redux-persist';

import { DrinkabilityFormula } from '@/constants/preferences';
import type { Status } from '@/constants/status';
import { migrateField } from '@/store/persistence/migrateFields';

import type { MyCellarState } from '../cellarSlice';
import { cleanBottle } from '../model/cellarBottles/readBottleRow';
import { getFilterRecordKey, getInitialScopeFilters } from '../model/filters/scopeFilters';
import { defaultScopeSortDirectionAndOrderBy } from '../model/scopeDefaults';
import { COLLECTION_SCOPES, getSortOptionsForScope, type CollectionScope } from '../model/scopes';

type Fields = Record<string, unknown>;
type Stored = Fields & { filtersArray?: Record<string, Fields | undefined> };

const migration = (change: (stored: Stored) => Fields) =>
  change as unknown as (stored: PersistedState) => PersistedState;

const lists = (...names: string[]) => Object.fromEntries(names.map((name) => [name, []]));
const ranges = (...names: string[]) => Object.fromEntries(names.map((name) => [name, { min: '', max: '' }]));
const noRecords = () => ({ ids: [], entities: {} });
const without = (record: Fields | undefined, ...names: string[]) =>
  Object.fromEntries(Object.entries(record ?? {}).filter(([name]) => !names.includes(name)));

const addTo = (name: string, added: Fields) => migrateField<Fields>(name, (field) => ({ ...field, ...added }));

const idle = (...scopes: string[]) => Object.fromEntries(scopes.map((scope) => [scope, 'idle']));

const createPurchasedFilters = () => ({
  ...lists('appellation', 'bottleSize', 'country', 'region', 'store', 'subRegion', 'type', 'variety', 'location'),
  ...ranges('vintage', 'drinkDates'),
  includeNV: false,
});

const switches = { includeMissingPrice: true, includeMissingValue: true, includeNV: true, includeNonRated: true };

/** Ranges that version 6 added to some scopes only, when it moved the filters of all scopes into one record. */
const addedRanges: Record<string, string[]> = {
  cellarFilters: ['deliveryDate'],
  pendingFilters: [],
  consumedFilters: ['consumedDate', 'deliveryDate'],
  purchasedFilters: ['consumedDate', 'deliveryDate'],
  drinkabilityFilters: ['deliveryDate'],
};

const collectFilters = (stored: Stored) =>
  Object.fromEntries(
    Object.entries(addedRanges).map(([record, more]) => [
      record,
      {
        ...(stored[record] as Fields | undefined),
        ...lists(...(record === 'pendingFilters' ? [] : ['locationBin']), 'producer'),
        ...ranges('quantity', 'purchaseDate', 'communityScore', 'drinkability', 'price', 'value', ...more),
        ...switches,
      },
    ]),
  );

const changeFilters = (stored: Stored, changes: Record<string, (filters: Fields | undefined) => Fields>) => ({
  ...stored,
  filtersArray: {
    ...stored.filtersArray,
    ...Object.fromEntries(
      Object.entries(changes).map(([record, change]) => [record, change(stored.filtersArray?.[record])]),
    ),
  },
});

const addToAllFilters = (stored: Stored, create: () => Fields) =>
  changeFilters(
    stored,
    Object.fromEntries(Object.keys(addedRanges).map((record) => [record, (filters) => ({ ...filters, ...create() })])),
  );

const OLD_ORDER = {
  cellar: 'location',
  purchased: 'purchaseDate',
  consumed: 'consumedDate',
  pending: 'purchaseDate',
  drinkability: 'all',
};

/** Changes of the stored slice by version. Never change a migration that has been released. */
const migrations: MigrationManifest = {
  1: migration((stored) => ({
    ...stored,
    drinkabilityFormula: DrinkabilityFormula.Available,
    drinkability: noRecords(),
    drinkabilityFilters: {
      ...lists('appellation', 'country', 'region', 'subRegion', 'type', 'variety'),
      ...ranges('drinkDates', 'vintage'),
      includeNV: false,
    },
  })),
  2: migration((stored) => ({
    ...without(stored, 'sort', 'cellar', 'consumed', 'purchased'),
    bottles: noRecords(),
    cellarSummary: {},
    consumedSummary: {},
    purchasedSummary: {},
    pendingSummary: {},
    status: 'idle',
    fetchStatus: idle('cellar', 'purchased', 'consumed', 'pending'),
    purchasedFilters: createPurchasedFilters(),
  })),
  3: migration((stored) => ({
    ...stored,
    purchasedFilters: createPurchasedFilters(),
    fetchStatus: idle(...COLLECTION_SCOPES),
  })),
  4: migration((stored) => ({ ...stored, orderBy: OLD_ORDER })),
  5: migration((stored) => ({
    ...addTo('orderBy', { drinkability: 'drinkability' })(stored),
    sortDirections: { cellar: 'asc', purchased: 'desc', consumed: 'desc', pending: 'desc', drinkability: 'asc' },
  })),
  6: migration((stored) => ({
    ...without(stored, ...Object.keys(addedRanges)),
    clearFilter: false,
    filtersArray: collectFilters(stored),
  })),
  7: addTo('sortDirections', { drinkability: 'desc' }),
  8: migration((stored) => ({ ...stored, resetToDefault: false })),
  9: migration((stored) => changeFilters(stored, { consumedFilters: (filters) => without(filters, 'quantity') })),
  10: migration((stored) =>
    changeFilters(stored, { drinkabilityFilters: (filters) => ({ ...filters, locationBin: [] }) }),
  ),
  11: addTo('orderBy', { cellar: 'all' }),
  12: migration((stored) => ({ ...stored, labelSearchResults: {} })),
  13: migration((stored) => addToAllFilters(without(stored, 'barcodeSearchResult') as Stored, () => lists('iWines'))),
  14: migration((stored) => without(stored, 'labelSearchResult')),
  15: migration((stored) =>
    changeFilters(stored, { cellarFilters: (filters) => ({ ...filters, includePendingDeliveries: true }) }),
  ),
  16: migration((stored) =>
    changeFilters(
      addToAllFilters(stored, () => ({ ...ranges('personalScore'), includeNonPersonalRated: true })),
      { consumedFilters: (filters) => ({ ...filters, store: [] }) },
    ),
  ),
};

const runMigrations = createMigrate(migrations);

/** Drops malformed entries: `iWines` contains numbers, all other lists contain strings. */
const keepFitting = (value: unknown, name: string) =>
  Array.isArray(value) ? value.filter((entry) => typeof entry === (name === 'iWines' ? 'number' : 'string')) : value;

/** Adds filters that the stored state lacks, with their initial values. */
const fillFilters = (stored: Stored): Stored => ({
  ...stored,
  filtersArray: Object.fromEntries(
    COLLECTION_SCOPES.map((scope) => {
      const record = getFilterRecordKey(scope);
      return [
        record,
        { ...getInitialScopeFilters(scope), ...mapValues(stored.filtersArray?.[record] ?? {}, keepFitting) },
      ];
    }),
  ),
});

/** Falls back to the default for sort keys that the scope doesn't offer. */
const cleanOrder = migrateField<Partial<MyCellarState['orderBy']>>('orderBy', (orderBy) =>
  Object.fromEntries(
    COLLECTION_SCOPES.map((scope) => [
      scope,
      getSortOptionsForScope({ scope }).find((key) => key === orderBy[scope]) ??
        defaultScopeSortDirectionAndOrderBy[scope].orderBy,
    ]),
  ),
);

/** Resets "loading" and "failed": requests in flight ended with the app, and old failures no longer matter. */
const resetFetchStatuses = migrateField<Partial<Record<CollectionScope, Status>>>('fetchStatus', (statuses) =>
  Object.fromEntries(COLLECTION_SCOPES.map((scope) => [scope, statuses[scope] === 'succeeded' ? 'succeeded' : 'idle'])),
);

/** The lists call string methods and add up numbers: a single malformed field would crash the app at every start. */
const cleanBottles = migrateField<Pick<MyCellarState['bottles'], 'entities'>>('bottles', (bottles) => {
  Object.values(bottles.entities).forEach(cleanBottle);
  return bottles;
});

export async function migrateCellar(stored: PersistedState, version: number): Promise<PersistedState> {
  const migrated = (await runMigrations(stored, version)) as unknown as Stored | undefined;
  return (migrated && cleanBottles(resetFetchStatuses(cleanOrder(fillFilters(migrated))))) as unknown as PersistedState;
}
