import { range } from 'es-toolkit/math/range';
import type { PersistConfig } from 'redux-persist';

import { bottlesPersistence } from '../bottlesSlice';
import { cellarPersistence } from './cellarPersistence';
import { cellarSlice } from '../cellarSlice';
import { dropdownPersistence } from '../dropdownSlice';

const initial = cellarSlice.getInitialState();
const RECORDS = Object.keys(initial.filtersArray);

const restore = async (
  { migrate, version = 0 }: Pick<PersistConfig<unknown>, 'migrate' | 'version'>,
  stored: object,
  storedVersion: number,
) => {
  const record = { ...stored, _persist: { version: storedVersion, rehydrated: true } };
  return (await migrate?.(record, version)) as Record<string, unknown> | undefined;
};

/** The slice as stored by that version, filtered by France in the cellar and by Italy in the pending scope. */
function createStored(version: number) {
  const filters = Object.fromEntries(
    RECORDS.map((record) => [record, { vintage: { min: '', max: '' }, includeNV: version > 5 }]),
  );
  Object.assign(filters.cellarFilters!, { country: ['France'] });
  Object.assign(filters.pendingFilters!, { country: ['Italy'] });
  if (version < 2) return { ...filters, sort: 'name', cellar: [], consumed: [], purchased: [] };
  const slice = {
    ...(version < 6 ? filters : { filtersArray: filters }),
    bottles: { ids: [1], entities: { 1: {} } },
  };
  return {
    ...slice,
    ...(version >= 4 && { orderBy: { ...initial.orderBy, pending: 'price' } }),
    ...(version >= 5 && { sortDirections: initial.sortDirections }),
  };
}

it.each(range(-1, 17))('migrates a collection stored by version %d', async (version) => {
  const stored = await restore(cellarPersistence, createStored(version), version);
  const { filtersArray, ...state } = { ...initial, ...stored };
  const { cellarFilters, pendingFilters, ...others } = initial.filtersArray;
  expect(filtersArray).toMatchObject({
    ...others,
    cellarFilters: { ...cellarFilters, country: ['France'] },
    pendingFilters: { ...pendingFilters, country: ['Italy'] },
  });
  expect(state).toMatchObject({
    bottles: { ids: version < 2 ? [] : [1] },
    orderBy: { ...initial.orderBy, pending: version < 4 ? 'purchaseDate' : 'price' },
    sortDirections: initial.sortDirections,
    fetchStatus: initial.fetchStatus,
  });
  for (const former of ['sort', 'cellar', 'cellarFilters', 'barcodeSearchResult'])
    expect(state).not.toHaveProperty(former);
});

it.each(range(-1, 17))('adds all filters to an empty state of version %d', async (version) => {
  expect(await restore(cellarPersistence, {}, version)).toMatchObject({ filtersArray: initial.filtersArray });
});

it('converts or drops the malformed fields of a stored bottle', async () => {
  const texts = { purchaseDate: '2026-02-28 00:00:00', deliveryDate: '0001-01-01', bottleNote: 'Gift\n\n' };
  const bottle = { iBottle: 1, iWine: 2, wine: 2010, keywords: { a: 1 }, price: '12', bottleState: 1, ...texts };
  const stored = await restore(cellarPersistence, { bottles: { ids: [1], entities: { 1: bottle } } }, 16);
  expect(stored?.bottles).toEqual({
    ids: [1],
    entities: {
      1: {
        iBottle: 1,
        iWine: 2,
        wine: '2010',
        price: 12,
        bottleState: 1,
        purchaseDate: '2026-02-28',
        bottleNote: 'Gift',
      },
    },
  });
});

it('drops stored sort keys and filter values that are invalid', async () => {
  const stored = {
    orderBy: { cellar: 'price', pending: 'banana' },
    filtersArray: { cellarFilters: { country: [5, 'Italy'] } },
  };
  expect(await restore(cellarPersistence, stored, 16)).toMatchObject({
    orderBy: { ...initial.orderBy, cellar: 'price' },
    filtersArray: { cellarFilters: { country: ['Italy'] } },
  });
});

it('resets the status of loads that were in flight or had failed', async () => {
  const fetchStatus = { cellar: 'loading', purchased: 'failed', pending: 'succeeded' };
  expect(await restore(cellarPersistence, { fetchStatus }, 16)).toMatchObject({
    fetchStatus: { cellar: 'idle', purchased: 'idle', pending: 'succeeded' },
  });
});

it.each([
  ['bottles', bottlesPersistence, { status: 'loading' }, 1, { status: 'idle' }],
  ['bottles', bottlesPersistence, { status: 'failed' }, 0, { status: 'failed', purchases: { ids: [] } }],
  ['lists', dropdownPersistence, { bins: ['A'], bottleSizes: [1] }, 0, { bins: ['A'], locales: [] }],
  ['lists', dropdownPersistence, { locales: ['B'], bottleSizes: [1] }, 1, { locales: ['B'] }],
])('migrates stored %s: %#', async (_, persistence, stored, version, expected) => {
  const state = await restore(persistence, stored, version);
  expect(state).toMatchObject(expected);
  expect(state).not.toHaveProperty('bottleSizes');
});
