import { createIntl } from 'react-intl';

import { createBottle } from '../cellarBottles/testBottles';
import type { SortDirection } from '../scopes';
import { CollectionWine } from '../wines/collectionWine';
import { defaultGroups } from './defaultGroups';
import type { GroupingInput } from './groupWines';

const wine = (name: string, fields: Partial<CollectionWine> = {}) =>
  ({ itemId: name, sortWine: name, vintage: 2015, locations: [], quantity: 1, ...fields }) as unknown as CollectionWine;

const { formatMessage } = createIntl({ locale: 'en', onError: () => undefined });

/** The list as text: headers with a colon, sub-headers in parentheses, wines by their ids. */
function write(key: keyof typeof defaultGroups, bottles: CollectionWine[], input: Partial<GroupingInput> = {}) {
  return defaultGroups[key]({ bottles, locale: 'en-US', formatMessage, ...input })
    .map((item) => {
      if (typeof item === 'string') return `${item}:`;
      return 'itemId' in item ? item.itemId : `(${item.label})`;
    })
    .join(' ');
}

/** One wine for each value, named a, b, c ... */
const winesWith = (field: keyof CollectionWine, values: unknown[]) =>
  values.map((value, index) => wine(String.fromCharCode(97 + index), { [field]: value }));

it.each<[keyof typeof defaultGroups, keyof CollectionWine, unknown[], string, string]>([
  ['allWines', 'sortWine', ['Vale', '&#55356;&#57207; Ash'], '🍷: b V: a', 'V: a 🍷: b'],
  ['size', 'sortSize', [24, 6, 24], ': b : a c', ': a c : b'],
  ['quantity', 'quantity', [10, 2, 10], '2: b 10: a c', '10: a c 2: b'],
  [
    'personalScore',
    'myScore',
    ['88-92', undefined, '92', '86', '0'],
    '86-89: Very Good: d a 90-93: Excellent: c NR: Not Rated: b e',
    '90-93: Excellent: c 86-89: Very Good: a d NR: Not Rated: b e',
  ],
  [
    'communityScore',
    'communityScore',
    [69.9, 70, 98, 70],
    '50-69: Avoid: a 70-79: Below/Average: b d 98-100: Extraordinary: c',
    '98-100: Extraordinary: c 70-79: Below/Average: b d 50-69: Avoid: a',
  ],
  ['beginConsume', 'beginConsume', [9999, 2024, 2020], '2020: c 2024: b N/A: a', '2024: b 2020: c N/A: a'],
  ['price', 'price', [20, undefined, 5, 20], ': b c a d', ': a d c b'],
  ['value', 'value', ['100', 20, undefined, 'unknown', 20.5], ': c d b e a', ': a e b c d'],
  ['producer', 'producer', ['Vale', '', 'Ash', 'Vale'], 'Ash: c N/A: b Vale: a d', 'Vale: a d N/A: b Ash: c'],
  ['vintage', 'vintage', [1001, 2015, 1999], '1999: c 2015: b N.V.: a', 'N.V.: a 2015: b 1999: c'],
  ['store', 'storeName', ['  ', 'Shop '], 'Shop: b Unknown: a', 'Unknown: a Shop: b'],
  [
    'purchaseDate',
    'purchaseDate',
    ['2024-03-05', undefined, '2024-03-01', '2023-12-31'],
    'N/A: b December 2023: d March 2024: c a',
    'March 2024: a c December 2023: d N/A: b',
  ],
  [
    'drinkability',
    'drinkability',
    [100, 99.5, -0.1, 0, undefined],
    '<0 Drink slower: c 0-100 Drink faster: b 100> Drink now: a N/A: e d',
    '100> Drink now: a 0-100 Drink faster: b <0 Drink slower: c N/A: d e',
  ],
])('groups by %s', (key, field, values, ascending, descending) => {
  const wines = winesWith(field, values);
  expect(write(key, wines, { sortOrder: 'asc' })).toBe(ascending);
  expect(write(key, wines, { sortOrder: 'desc' })).toBe(descending);
  expect(write(key, [])).toBe('');
});

it.each<[keyof typeof defaultGroups, string]>([
  ['personalScore', '90-93: Excellent: a'],
  ['communityScore', '86-89: Very Good: a'],
  ['beginConsume', '2024: a'],
  ['endConsume', '2030: a'],
  ['producer', 'Ash: a'],
  ['region', 'Hills: (Valley) a'],
  ['variety', 'Red: (Syrah) a'],
  ['store', 'Shop: a'],
  ['purchaseDate', 'January 2021: a'],
  ['deliveryDate', 'February 2022: a'],
  ['consumedDate', 'March 2023: a'],
])('groups bottles by %s: "%s"', (key, text) => {
  const bottle = createBottle(1, {
    pScore: '92',
    cScore: 88,
    beginConsume: 2024,
    endConsume: 2030,
    producer: 'Ash',
    region: 'Hills',
    subRegion: 'Valley',
    type: 'Red',
    varietal: 'Syrah',
    storeName: 'Shop',
    purchaseDate: '2021-01-05',
    deliveryDate: '2022-02-05',
    consumptionDate: '2023-03-05',
  });
  expect(write(key, [new CollectionWine('a', [bottle], 'purchased', undefined)])).toBe(text);
});

it.each<[SortDirection, string]>([
  ['asc', ': c A: Ant-2015 Ant-2012 Ant-1001 B: Bee'],
  ['desc', 'B: Bee A: Ant-1001 Ant-2012 Ant-2015 : c'],
])('lists all wines by name, %s', (sortOrder, text) => {
  const ants = [2015, 2012, 1001].map((vintage) => wine('Ant', { vintage, itemId: `Ant-${vintage}` }));
  expect(write('allWines', [wine('c', { sortWine: undefined }), ...ants, wine('Bee')], { sortOrder })).toBe(text);
});

it('lists a wine at each of its places that pass the filters', () => {
  const cellar = { location: 'Cellar', quantity: 1 };
  const a = wine('a', {
    locations: [
      { ...cellar, bin: 'A1', binSort: 'A0001' },
      { ...cellar, bin: 'B2', binSort: 'B0002' },
      { binSort: 'ZZZZZZZZZZZ', quantity: 1 },
    ],
  });
  const b = wine('b', { locations: [{ ...cellar, bin: 'a1', binSort: 'A0001' }] });
  expect(write('location', [a, b])).toBe('Cellar: (A1) a b (B2) a None: ((n/a)) a');
  expect(write('location', [a], { filters: { locationBin: ['Cellar|A1'] } })).toBe('Cellar: (A1) a');
});

it('sorts wines without a sub-region last in their region', () => {
  const wines = [['Unknown'], ['Valley'], [undefined]].map(([subRegion], i) =>
    wine('abc'.charAt(i), { region: 'Hills', subRegion }),
  );
  expect(write('region', wines)).toBe('Hills: (Valley) b (N/A) a c');
});
