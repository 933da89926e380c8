import type { WineRecord } from '@/api/records/wine';

import { mapWineResponseProScores, mapWineResponseToWine } from './mapWineResponse';

it.each([
  [undefined, [{ Vintage: 2015, iWine: 9 }]],
  [
    [{ Id: 8, Vintage: 2014 }],
    [
      { iWine: 8, Id: 8, Vintage: 2014 },
      { Vintage: 2015, iWine: 9 },
    ],
  ],
])('puts the wine itself after its other vintages %j', (Vintages, all) => {
  expect(mapWineResponseToWine({ iWine: 9, Vintage: 2015, Vintages } as WineRecord)?.Vintages).toEqual(all);
});

it('takes null for a missing field, and leaves out what is null in a list', () => {
  const answer = { iWine: 9, MyHoldings: { Pending: null, InCellar: [null, { Quantity: 2 }] }, LabelImages: null };
  expect(mapWineResponseToWine(answer as unknown as WineRecord)).toStrictEqual({
    iWine: 9,
    MyHoldings: { InCellar: [{ Quantity: 2 }] },
    Vintages: [{ iWine: 9, Vintage: undefined }],
  });
});

it.each([undefined, {}])('takes the answer %j for no wine', (answer) => {
  expect(mapWineResponseToWine(answer as WineRecord)).toBeUndefined();
});

it('keeps the latest score of each publication that gave one', () => {
  const list = [
    { Abbreviation: 'BR', Score: 0 },
    { Abbreviation: 'BR', Score: 93 },
    { Abbreviation: 'QL', Score: '' },
    { Abbreviation: 'VG', Score: '17.5/20' },
  ];
  expect(mapWineResponseProScores(list)).toEqual({ BR: 93, VG: '17.5/20' });
  expect(mapWineResponseProScores(undefined)).toEqual({});
});
