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

it('costs only the odd part of a wine', () => {
  const answer = {
    iWine: '7',
    Wine: 'Quill',
    Vintage: 2015,
    Country: {},
    ProScoreSummary: [null, { Score: 95 }, { Abbreviation: 'BR', Score: 96 }],
    Value: { MyPrice: {}, Community: [{ Amount: 12 }, { Size: '750ml', Amount: '20', Currency: 'USD' }] },
    MyHoldings: [],
    LabelImages: [{ LabelId: '3', iUploadUser: '101', Vintage: '2015' }],
    ProReviews: { Publications: [{ Reviews: [{ iProReview: '4' }] }] },
    Vintages: {},
  };
  expect(mapWineResponseToWine(answer as never)).toEqual({
    iWine: 7,
    Wine: 'Quill',
    Vintage: 2015,
    ProScoreSummary: [{ Abbreviation: 'BR', Score: '96' }],
    Value: { MyPrice: [], Community: [{ Size: '750ml', Amount: 20, Currency: 'USD' }] },
    LabelImages: [{ LabelId: 3, iUploadUser: 101, Vintage: 2015 }],
    ProReviews: { Publications: [{ Reviews: [{ iProReview: 4 }] }] },
    Vintages: [{ iWine: 7, Vintage: 2015 }],
  });
});
