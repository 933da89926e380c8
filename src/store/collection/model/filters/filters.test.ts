import { BottleState } from '@/constants/bottles';

import { countEntries } from '../../countEntries';
import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { createBottle } from '../cellarBottles/testBottles';
import { getPersonalScoreRange } from '../getPersonalScoreRange';
import type { CollectionWine } from '../wines/collectionWine';
import { getMergedFilters, isEmptyFilter } from './activeFilters';
import { filterBottles, filterVintage } from './bottleFilters';
import { applyFilters } from './filter';
import { getFilterDataFromCollection, type BottleDataKey } from './filterData';
import { stringArrayToStartEnd } from './ranges';
import { getInitialScopeFilters, type ListFilterKey, type ScopeFilters } from './scopeFilters';
import { aggregatedBottlesFilterFunctions } from './wineFilters';

const WITH_ALL_TEXTS: Partial<CellarBottle> = {
  appellation: 'Cornas',
  size: '1.5L',
  country: 'France',
  location: 'Cellar',
  bin: 'A1',
  producer: 'Ash',
  region: 'Rhône',
  storeName: 'Shop',
  subRegion: 'Northern Rhône',
  type: 'White',
  varietal: 'Syrah Blend',
  masterVarietal: 'Syrah',
};

const withFilters = (filters: ScopeFilters) => ({ ...getInitialScopeFilters('purchased'), ...filters });

/** Filters one bottle for each value of the field, and returns the values that pass. */
const getPassing = <Field extends keyof CellarBottle>(
  field: Field,
  values: readonly CellarBottle[Field][],
  filters: ScopeFilters,
) =>
  filterBottles(
    values.map((value, index) => createBottle(index, { [field]: value })),
    withFilters(filters),
  ).map((bottle) => bottle[field]);

it.each<[string, keyof CellarBottle, unknown[], ScopeFilters, unknown[]]>([
  [
    'a vintage range excludes non-vintage wines',
    'vintage',
    [1001, 1999, 2000, 2010, 2011],
    { vintage: { min: '2000', max: '2010' } },
    [2000, 2010],
  ],
  [
    'a reversed range selects the values between its bounds',
    'vintage',
    [2010, 2011, 2019, 2020],
    { vintage: { min: '2020', max: '2010' } },
    [2011, 2019],
  ],
  ['non-vintage wines can be excluded', 'vintage', [1001, 1999], { includeNV: false }, [1999]],
  [
    'a maximum of 50 includes 50.99',
    'price',
    [undefined, 50.99, 51],
    { price: { min: '', max: '50' } },
    [undefined, 50.99],
  ],
  ['a missing price counts as 0', 'price', [undefined, 0, 10], { price: { min: '10', max: ' 50 ' } }, [10]],
  ['0 means that there is no maximum', 'value', [5, 5000], { value: { min: '1', max: '0' } }, [5, 5000]],
  ['bottles without a price can be excluded', 'price', [undefined, 0, 10], { includeMissingPrice: false }, [10]],
  [
    'unrated wines pass a score range',
    'cScore',
    [undefined, 0, 89, 95.5, 96],
    { communityScore: { min: '90', max: '95' } },
    [undefined, 0, 95.5],
  ],
  ['unrated wines can be excluded', 'cScore', [undefined, 0, 89], { includeNonRated: false }, [89]],
  [
    'a personal score passes if either end is in range',
    'pScore',
    ['88-91', '85-89', '0', ''],
    { personalScore: { min: '90', max: '100' } },
    ['88-91', ''],
  ],
  [
    'the year 9999 passes a range without a maximum',
    'beginConsume',
    [undefined, 2024, 2027, 9999],
    { drinkDates: { min: '2025', max: '' } },
    [2027, 9999],
  ],
  [
    'both days of a date range pass',
    'purchaseDate',
    [undefined, '2024-02-29', '2024-03-01', '2024-03-31', '2024-04-01', 'soon'],
    { purchaseDate: { min: '2024-03-01', max: '2024-03-31' } },
    ['2024-03-01', '2024-03-31'],
  ],
  [
    'the first day of a consumption date range passes',
    'consumptionDate',
    ['2024-02-29', '2024-03-01'],
    { consumedDate: { min: '2024-03-01', max: '' } },
    ['2024-03-01'],
  ],
  [
    'the first day of a delivery date range passes',
    'deliveryDate',
    ['2024-02-29', '2024-03-01'],
    { deliveryDate: { min: '2024-03-01', max: '' } },
    ['2024-03-01'],
  ],
  ['nothing passes an invalid bound', 'deliveryDate', ['2024-03-01'], { deliveryDate: { min: 'soon', max: '' } }, []],
  [
    'strings must match exactly',
    'country',
    [undefined, 'France', 'france', 'Italy'],
    { country: ['France', 'Spain'] },
    ['France'],
  ],
  ['a bin without a location is found', 'bin', [undefined, 'B3'], { locationBin: ['None|B3'] }, ['B3']],
  ['a barcode search restricts the wines', 'iWine', [1, 2], { iWines: [2] }, [2]],
  [
    'pending bottles can be excluded',
    'bottleState',
    [BottleState.PENDING, BottleState.CONSUMED],
    { includePendingDeliveries: false },
    [BottleState.CONSUMED],
  ],
])('%s', (_, field, values, filters, passing) => {
  expect(getPassing(field, values as never, filters)).toEqual(passing);
});

it.each<[ListFilterKey, BottleDataKey, string]>([
  ['appellation', 'appellation', 'Cornas'],
  ['bottleSize', 'bottleSize', '1.5L'],
  ['country', 'country', 'France'],
  ['locationBin', 'locationBin', 'Cellar|A1'],
  ['producer', 'producer', 'Ash'],
  ['region', 'region', 'Rhône'],
  ['store', 'storeName', 'Shop'],
  ['subRegion', 'subRegion', 'Northern Rhône'],
  ['type', 'type', 'White'],
  ['variety', 'masterVarietal', 'Syrah'],
])('the filter %s finds a bottle by its option for %s', (key, dataKey, option) => {
  const bottles = [createBottle(1), createBottle(2, WITH_ALL_TEXTS)];
  expect(getFilterDataFromCollection(bottles)[dataKey]).toContain(option);
  expect(filterBottles(bottles, withFilters({ [key]: [option] }))).toEqual([bottles[1]]);
});

it('returns the list itself while no filter is set', () => {
  const bottles = [createBottle(1)];
  expect(filterBottles(bottles, getInitialScopeFilters('cellar'))).toBe(bottles);
});

it('filters a single bottle by its vintage', () => {
  expect(filterVintage(createBottle(1, { vintage: 2015 }), { includeNV: true, vintage: { min: '2016' } })).toBe(false);
});

it.each<[ScopeFilters, (number | undefined)[], (number | undefined)[]]>([
  [{ drinkability: { min: '50', max: '' } }, [undefined, 49, 50, 100.5, 101], [50, 100.5]],
  [{ drinkability: { min: '-20', max: '0' } }, [-21, -5, 0], [-5]],
])('filters cards by drinkability %j', (filters, scores, passing) => {
  const wines = scores.map((drinkability) => ({ drinkability, quantity: 1 }) as CollectionWine);
  const passed = applyFilters(wines, aggregatedBottlesFilterFunctions, filters);
  expect(passed.map(({ drinkability }) => drinkability)).toEqual(passing);
});

it.each<[ScopeFilters, number]>([
  [{}, 0],
  [{ includePendingDeliveries: false }, 1],
  [{ includeNV: false }, 1],
  [{ includeNV: false, vintage: { min: '2000', max: '' } }, 1],
  [{ country: ['France', 'Italy'], quantity: { min: '', max: '3' }, iWines: [5] }, 2],
])('counts the filters %j', (filters, count) => {
  expect(countEntries(getMergedFilters(withFilters(filters)) as never)).toBe(count);
});

it.each([
  [{ min: '', max: '' }, true],
  [false, true],
  [[], true],
  [['France'], false],
  [{ min: '', max: '5' }, false],
])('the filter %j is empty: %p', (value, isEmpty) => expect(isEmptyFilter(value)).toBe(isEmpty));

it('collects the distinct options of the bottles', () => {
  const data = getFilterDataFromCollection([
    createBottle(1, { price: 0, country: 'Italy', bin: 'B3' }),
    createBottle(2, { price: 10.5, country: '', location: 'Cellar' }),
    createBottle(3, { price: 0, country: 'France' }),
  ]);
  expect(data).toMatchObject({
    price: ['0', '10.5'],
    country: ['Italy', 'France'],
    locationBin: ['None|B3', 'Cellar|(n/a)', 'None|(n/a)'],
  });
  expect(data).not.toHaveProperty('region');
});

it.each([
  ['92', { min: 92, max: 92 }],
  ['88-91', { min: 88, max: 91 }],
  ['', { min: undefined, max: undefined }],
])('parses the personal score "%s"', (score, range) => expect(getPersonalScoreRange(score)).toEqual(range));

it('finds the limits of a date range without converting time zones', () => {
  expect(stringArrayToStartEnd(['2024-03-01', '2023-12-31T23:30:00Z', '2024-02-01'])).toEqual({
    min: '2023-12-31',
    max: '2024-03-01',
  });
});
