import type { CellarBottle } from '../cellarBottles/cellarBottle';
import { getAcceptDeliveryPayload, getRelocateBottlesPayloads } from './placingPayloads';

it.each([
  ['Signed\n\n', 'Signed'],
  ['', ''],
  ['Multiple ', undefined],
])('accepts a delivery with the note "%s"', (bottleNote, expected) => {
  const delivery = { iBottles: [7, 8], location: 'Attic', bin: '', deliveryDate: new Date('2025-06-14'), bottleNote };
  expect(getAcceptDeliveryPayload(delivery)).toEqual({
    inventory: [7, 8],
    location: 'Attic',
    bin: '',
    deliveryDate: '2025-06-14',
    deliveryState: 'delivered',
    bottleNote: expected,
  });
});

const bottles = [
  { iBottle: 1, location: 'Cellar' },
  { iBottle: 2 },
  { iBottle: 3, location: 'Cellar' },
  { iBottle: 4, location: 'none' },
] as CellarBottle[];
const all = [1, 2, 3, 4];

it.each([
  ['another place', 'Attic', 'C3', [{ inventory: all, location: 'Attic', bin: 'C3' }]],
  ['another location, but keeps their bins', 'Attic', 'Multiple', [{ inventory: all, location: 'Attic' }]],
  ['a bin without a location', 'none', 'C3', [{ inventory: all, location: '', bin: 'C3' }]],
  [
    'another bin, but keeps their locations',
    'Multiple',
    '',
    [
      { inventory: [1, 3], location: 'Cellar', bin: '' },
      { inventory: [2, 4], location: '', bin: '' },
    ],
  ],
])('moves bottles to %s', (_, location, bin, expected) => {
  expect(getRelocateBottlesPayloads({ iBottles: all, location, bin }, bottles)).toEqual(expected);
});
