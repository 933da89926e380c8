import { BottleState } from '@/constants/bottles';

import type { Bottle } from './bottle';
import { getBottlesDataForWine, groupInCellar } from './bottleLines';

const bottle = (iBottle: number, fields: Partial<Bottle> = {}): Bottle => ({
  iBottle,
  iWine: 1,
  BottleState: BottleState.IN_MY_CELLAR,
  Size: '750ml',
  ...fields,
});

it.each([
  [[0, 10, 20], 13.33],
  [[10, 20, 0], 15],
  [[0, 0], 0],
])('averages the prices %j', (prices, average) => {
  const [line] = groupInCellar(prices.map((Price, index) => bottle(index, { Price })));
  expect(line?.price).toBeCloseTo(average, 2);
});

it('groups the bottles of a wine into lines', () => {
  const pending = { BottleState: BottleState.PENDING, PurchaseDate: '2024-03-01', iPurchase: 2 };
  const bottles = [
    bottle(1, { Location: 'Cellar', iPurchase: 1 }),
    bottle(2, pending),
    bottle(3, pending),
    bottle(4, { Location: 'Kitchen', iPurchase: 1 }),
    bottle(5, { BottleState: BottleState.CONSUMED, ShortType: 'Drank', ConsumptionNote: 'Lovely', iPurchase: 1 }),
  ];
  const lines = getBottlesDataForWine(bottles);
  expect(lines.cellar.map(({ bottleIds }) => bottleIds)).toEqual([
    [2, 3],
    [1, 4],
  ]);
  expect(lines.cellarStock[0]?.locations).toEqual([
    { location: 'Cellar', bin: undefined },
    { location: 'Kitchen', bin: undefined },
  ]);
  expect(lines.consumed).toMatchObject([
    { bottleIds: [5], consumptionType: 'Drank', consumptionNote: 'Lovely', consumedCount: 1 },
  ]);
  expect(lines.purchased).toMatchObject([
    { quantity: 3, cellarCount: 2, pendingCount: 0, consumedCount: 1 },
    { quantity: 2, pendingCount: 2 },
  ]);
  expect(getBottlesDataForWine(bottles)).toBe(lines);
});
