import { BottleState } from '@/constants/bottles';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { ScopeFilters } from '../filters/scopeFilters';
import { type CollectionScope, type CollectionSortKey, getSortOptionsForScope } from '../scopes';
import { createBottle } from '../cellarBottles/testBottles';
import { listSections } from '../sections/listSections';
import { aggregate, aggregateBottles } from './aggregateBottles';
import { countBottles, countWines, sumScopePrice, sumScopeValue } from './countWines';

const list = (
  bottles: CellarBottle[],
  sortKey: CollectionSortKey,
  scope: CollectionScope,
  filters: ScopeFilters = {},
) => aggregate(bottles, sortKey, scope, [{ iWine: 1, Wine: '', Available: 40, Late: 60 }], filters, 'Late');

const bottles = [
  createBottle(1, {
    location: 'Cellar',
    bin: 'A1',
    binSort: 'A0001',
    purchaseDate: '2024-03-01',
    price: 10,
    sortSize: 24,
  }),
  createBottle(2, { location: 'Kitchen', binSort: '(n/a)', purchaseDate: '2024-05-01', price: 10.5, value: 30 }),
  createBottle(3, { bottleState: BottleState.CONSUMED, purchaseDate: '2024-05-01', price: 5, value: 7 }),
];
const [inCellar, inKitchen] = bottles as [CellarBottle, CellarBottle];
// A cleared bin may be an empty string.
const mixed = [inCellar, inKitchen, { ...inCellar, iBottle: 4 }, { ...inKitchen, iBottle: 5, bin: '' }];

it.each<[CollectionSortKey, CollectionScope, string[]]>([
  ['all', 'cellar', ['1']],
  ['location', 'cellar', ['1-Cellar-A1', '1-Kitchen-']],
  ['price', 'cellar', ['1-10', '1-10.5']],
  ['all', 'purchased', ['1-2024-03-01', '1-2024-05-01']],
  ['purchaseDate', 'purchased', ['1-2024-03-01', '1-2024-05-01']],
  ['all', 'consumed', ['1', '2', '4', '5']],
])('groups bottles by "%s" in the scope "%s"', (sortKey, scope, itemIds) => {
  const wines = list(mixed, sortKey, scope, { quantity: { min: scope === 'consumed' ? '9' : '1' } });
  expect(wines.map(({ itemId }) => itemId)).toEqual(itemIds);
});

it('groups bottles by bin, whatever their location, if only the bin is given', () => {
  const elsewhere = { ...inCellar, iBottle: 6, location: 'Fridge' };
  const [card, ...others] = aggregateBottles([inCellar, elsewhere], ['iWine', 'bin'], [], 'cellar');
  expect([card?.quantity, others]).toEqual([2, []]);
});

it('excludes consumed bottles from the places and totals of the drinkability list', () => {
  const wines = list(bottles, 'all', 'drinkability');
  expect(wines).toMatchObject([
    {
      quantity: 3,
      drinkability: 60,
      sortSize: 12,
      locations: [
        { location: 'Cellar', bin: 'A1', binSort: 'A0001', quantity: 1 },
        { location: 'Kitchen', binSort: 'ZZZZZZZZZZZ', quantity: 1 },
      ],
    },
  ]);
  const getTotals = (scope: CollectionScope) =>
    [countBottles, sumScopeValue, sumScopePrice].map((total) => total(wines, scope));
  expect(countWines(wines)).toBe(1);
  expect(getTotals('drinkability')).toEqual([2, 30, 20.5]);
  expect(getTotals('purchased')).toEqual([3, 37, 25.5]);
});

it('counts the bottles of a card at each of its places', () => {
  const places = [['Cellar', 'A1'], ['Cellar', 'A2'], ['Cellar', 'A1'], [], ['', '']];
  const placed = places.map(([location, bin], id) => createBottle(id, { location, bin }));
  expect(list(placed, 'all', 'cellar')[0]?.locations).toMatchObject([
    { bin: 'A1', quantity: 2 },
    { bin: 'A2', quantity: 1 },
    { bin: undefined, quantity: 2 },
  ]);
});

it('has the smallest size of its bottles, whichever is unknown', () => {
  const sizes = [undefined, 24, 12].map((sortSize, id) => createBottle(id, { sortSize }));
  expect(list(sizes, 'all', 'cellar')[0]?.sortSize).toBe(12);
});

it("sorts by the price in the member's currency, not in that of the purchase", () => {
  const inYen = createBottle(1, { iWine: 1, price: 41, nativePrice: 6600 });
  const inDollars = createBottle(2, { iWine: 2, price: 4200, nativePrice: 4200 });
  const wines = list([inDollars, inYen], 'price', 'cellar');
  const rows = listSections(wines, 'price', 'asc', {}, 'en-US', String);
  expect(rows.flatMap((row) => (typeof row === 'object' && 'itemId' in row ? row.iWine : []))).toEqual([1, 2]);
});

it('omits empty reviews', () => {
  const [wine] = list([createBottle(9, { BR: 93, QL: '', BRBegin: 2024 })], 'all', 'cellar');
  expect(wine).toMatchObject({
    proScores: { BR: 93 },
    proDrinkDates: { BR: { BeginConsume: 2024, EndConsume: undefined } },
  });
  expect(wine?.proScores).not.toHaveProperty('QL');
});

it('reuses a card while its bottles are unchanged', () => {
  const other = createBottle(4, { iWine: 2 });
  const [first, second] = list([inCellar, inKitchen, other], 'all', 'cellar');
  const [changed, same] = list([{ ...inCellar, value: 99 }, inKitchen, other], 'all', 'cellar');
  expect(same).toBe(second);
  expect(changed).not.toBe(first);
  expect(changed?.value).toBe(99);
});

const collection = Array.from({ length: 12 }, (_, id) =>
  createBottle(id, { iWine: id >> 2, location: id % 2 ? 'Cellar' : 'Kitchen', value: id }),
);
const without =
  (...ids: number[]) =>
  (bottle: CellarBottle) =>
    ids.includes(bottle.iBottle) ? [] : bottle;
const edit =
  (id: number, changes: Partial<CellarBottle>) =>
  (bottle: CellarBottle): CellarBottle =>
    bottle.iBottle === id ? { ...bottle, ...changes } : bottle;

it.each<[string, (bottle: CellarBottle) => CellarBottle | CellarBottle[]]>([
  ['one was moved', edit(5, { location: 'Cellar', bin: 'A1' })],
  ['one was revalued', edit(0, { value: 50 })],
  ['one was drunk', edit(4, { bottleState: BottleState.CONSUMED })],
  ['one was renamed', edit(4, { sortWine: 'Zinfandel' })],
  ['the first of a wine was deleted', without(4)],
  ['adjacent ones were deleted', without(6, 7, 8)],
  ['a whole wine was deleted', without(0, 1, 2, 3)],
  ['the last was deleted and another was moved', (bottle) => [without(11)(bottle)].flat().map(edit(9, { bin: 'A1' }))],
  ['one was added', (bottle) => (bottle.iBottle === 7 ? [bottle, createBottle(20, { iWine: 1 })] : bottle)],
])('lists and counts bottles as after a fresh load when %s', (_, change) => {
  const changed = collection.flatMap(change);
  const loaded = changed.map((bottle) => ({ ...bottle }));
  for (const sortKey of ['all', 'location'] as const) {
    const show = (all: CellarBottle[]) => {
      const wines = list(all, sortKey, 'cellar');
      return {
        cards: wines.map((wine) => [wine.itemId, wine.bottles.map(({ iBottle }) => iBottle)]),
        rows: listSections(wines, sortKey, 'asc', {}, 'en-US', String).map((row) =>
          typeof row === 'object' && 'itemId' in row ? [row.itemId, row.locations] : row,
        ),
        counts: [countWines(wines), countBottles(wines, 'cellar'), sumScopeValue(wines, 'cellar')],
      };
    };
    show(collection);
    expect(show(changed)).toEqual(show(loaded));
  }
});

it('offers the sort orders that fit the scope', () => {
  expect(getSortOptionsForScope({ scope: 'cellar' })).toEqual(expect.arrayContaining(['location', 'quantity']));
  expect(getSortOptionsForScope({ scope: 'cellar' })).not.toContain('consumedDate');
  expect(getSortOptionsForScope({ scope: 'pending' })).not.toContain('location');
  expect(getSortOptionsForScope({ scope: 'consumed' }).at(-1)).toBe('consumedDate');
  expect(getSortOptionsForScope({ scope: 'consumed' })).not.toContain('quantity');
});
