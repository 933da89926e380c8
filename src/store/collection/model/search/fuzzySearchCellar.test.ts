import { createBottle } from '../cellarBottles/testBottles';
import { fuzzySearchCellar } from './fuzzySearchCellar';

const upcInfo = JSON.stringify([
  { UPCCode: '0012377', Flagged: false },
  { UPCCode: '999', Flagged: true },
]);

const bottles = [
  createBottle(1, { keywords: 'Château Vélin Saint-Émilion Red 2015', barcode: '0000000001' }),
  createBottle(2, { keywords: 'Chateau Mont Blanc Red Saint Estephe 1998', barcode: '0000000002', upcInfo }),
  createBottle(3, {
    keywords: 'Companhia dos Vinhos da Quinta d&#8217;&Eacute;t&eacute; do Alto Douro Late Bottled Vintage Port',
    barcode: '0000012399',
    consumptionNote: 'Très bon',
  }),
  createBottle(4, { keywords: 'J.J. Velm Late Harvest Riesling N.V.', upcInfo: 'no list' }),
];

it.each([
  ['', [1, 2, 3, 4]],
  ['  ,', [1, 2, 3, 4]],
  ['St-Emilion', [1]],
  ['St.Émilion', [1]],
  ['château', [1, 2]],
  ['V&#233;lin', [1]],
  ['CHT rouge', [1, 2]],
  ['mont blanc rouge', [2]],
  ['st. red', [1, 2]],
  ['st', [1, 2, 4]],
  ['lbv', [3]],
  ['Été', [3]],
  ['dete', [3]],
  ['“Château”\u00a0Vélin\nSaint–Émilion', [1]],
  ['J.J. Velm NV', [4]],
  ['2015', [1]],
  ['00123', [2, 3]],
  ['999', []],
  ['0', [1, 2, 3]],
  ['tres', []],
])('a search for "%s" finds the bottles %j', (query, ids) => {
  expect(fuzzySearchCellar(bottles, query).map(({ iBottle }) => iBottle)).toEqual(expect.arrayContaining(ids));
  expect(fuzzySearchCellar(bottles, query)).toHaveLength(ids.length);
});

it('searches consumption notes on request', () => {
  const found = fuzzySearchCellar(bottles, 'port tres', ['keywords', 'consumptionNote']);
  expect(found.map(({ iBottle }) => iBottle)).toEqual([3]);
});
