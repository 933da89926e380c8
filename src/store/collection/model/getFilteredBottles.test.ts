import { BottleState } from '@/constants/bottles';

import { getInitialScopeFilters } from './filters/scopeFilters';
import { type CollectionQuery, getFilteredBottles } from './getFilteredBottles';
import { createBottle } from './cellarBottles/testBottles';

const CONSUMED = { bottleState: BottleState.CONSUMED };

const scopeBottles = [
  createBottle(1, { iWine: 1, keywords: 'red hills', country: 'France', barcode: '0771' }),
  createBottle(2, { iWine: 1, keywords: 'red hills', country: 'France', barcode: '0772' }),
  createBottle(3, { iWine: 2, keywords: 'white hills', country: 'Italy', ...CONSUMED, consumptionNote: 'Lovely' }),
];

const unfiltered = getInitialScopeFilters('purchased');

const ask = ({ filters, ...changes }: Partial<CollectionQuery> = {}) =>
  getFilteredBottles({
    scopeBottles,
    scope: 'purchased',
    sortKey: 'all',
    filters: filters ? { ...unfiltered, ...filters } : unfiltered,
    query: '',
    drinkability: [],
    formula: 'Available',
    ...changes,
  });
const count = (changes?: Partial<CollectionQuery>) =>
  ask(changes).bottles.map(({ iWine, quantity }) => [iWine, quantity]);

it.each<[string, Partial<CollectionQuery>, number[][]]>([
  [
    'all',
    {},
    [
      [1, 2],
      [2, 1],
    ],
  ],
  ['those that pass the filters', { filters: { country: ['Italy'] } }, [[2, 1]]],
  ['those that match the words', { query: 'hills red' }, [[1, 2]]],
  ['only the bottle with the barcode', { query: '772' }, [[1, 1]]],
  ['those whose consumption note matches, in the scope "consumed"', { query: 'lovely', scope: 'consumed' }, [[2, 1]]],
  ['none by their consumption note in other scopes', { query: 'lovely' }, []],
  ['wines with a bottle left to drink', { scope: 'drinkability' }, [[1, 2]]],
  ['wines with enough bottles, counted after the search', { query: '772', filters: { quantity: { min: '2' } } }, []],
])('lists %s', (_, changes, expected) => expect(count(changes)).toEqual(expected));

it('returns the filter options of the bottles that were found', () => {
  expect(ask({ query: 'white' }).filterData).toMatchObject({ country: ['Italy'] });
});

it('reuses a card if all its bottles match the search', () => {
  const [wine] = ask().bottles;
  expect(ask({ query: '772' }).bottles[0]).not.toBe(wine);
  expect(ask({ query: 'red' }).bottles[0]).toBe(wine);
});

it("doesn't remember every text that was searched for", () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  for (let text = 0; text < 1100; text++) ask({ query: String(text) });
  // Redux Toolkit warns of memoized functions with more than a thousand results.
  expect(warn).not.toHaveBeenCalled();
});

it('sorts wines by name, then newest vintage first and non-vintage ones last', () => {
  const wines = [{ sortWine: 'Bee' }, ...[1001, 2015, 2012].map((vintage) => ({ vintage })), { sortWine: undefined }];
  const unsorted = wines.map((fields, id) => createBottle(id, { iWine: id, sortWine: 'Ant', ...fields }));
  expect(count({ scopeBottles: unsorted }).map(([iWine]) => iWine)).toEqual([4, 2, 3, 1, 0]);
});

it('keeps the bottles of a wine together if another one has the same name and vintage', () => {
  const twins = [2, 1, 2].map((iWine, id) => createBottle(id, { iWine, sortWine: 'Ant' }));
  expect(count({ scopeBottles: twins, scope: 'consumed' }).map(([iWine]) => iWine)).toEqual([1, 2, 2]);
});
