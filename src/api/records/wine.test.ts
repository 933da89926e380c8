import { wine, wineValuations } from './wine';

it.each([
  [undefined, [{ Vintage: 2015, iWine: 9 }]],
  [
    [{ Id: 8, Vintage: 2014 }],
    [
      { iWine: 8, Vintage: 2014 },
      { Vintage: 2015, iWine: 9 },
    ],
  ],
])('appends the wine itself to its other vintages %j', (Vintages, all) => {
  expect(wine({ iWine: 9, Vintage: 2015, Vintages })?.Vintages).toEqual(all);
});

it('treats null as a missing field, and skips it in lists', () => {
  const response = { iWine: 9, MyHoldings: { Pending: null, InCellar: [null, { Quantity: 2 }] }, LabelImages: null };
  expect(wine(response)).toStrictEqual({ iWine: 9, MyHoldings: { InCellar: [{ Quantity: 2 }] }, Vintages: [] });
});

it.each([undefined, null, {}, [], '<p>'])('returns no wine for the response %j', (response) => {
  expect(wine(response)).toBeUndefined();
});

it('drops only the invalid parts of a wine', () => {
  const response = {
    iWine: '7',
    Wine: 'Quill',
    Vintage: 2015,
    Country: {},
    Designation: {},
    Vineyard: ['Hill'],
    ProScoreSummary: [null, { Score: 95 }, { Abbreviation: 'BR', Score: 96 }],
    Value: {
      MyPrice: {},
      Community: [{ Amount: 12 }, { Size: '750ml', Amount: '20', Currency: 'USD' }, { Size: '1.5L' }],
    },
    MyHoldings: [],
    LabelImages: [{ LabelId: '3', iUploadUser: '101', Vintage: '2015' }],
    ProReviews: { Publications: [{ Reviews: [{ iProReview: '4' }] }] },
    Vintages: {},
  };
  expect(wine(response)).toEqual({
    iWine: 7,
    Wine: 'Quill',
    Vintage: 2015,
    ProScoreSummary: [{ Abbreviation: 'BR', Score: '96' }],
    Value: { Community: [{ Amount: 12 }, { Size: '750ml', Amount: 20, Currency: 'USD' }] },
    LabelImages: [{ LabelId: 3, iUploadUser: 101, Vintage: 2015 }],
    ProReviews: { Publications: [{ Reviews: [{ iProReview: 4 }] }] },
    Vintages: [{ iWine: 7, Vintage: 2015 }],
  });
});

it.each([
  [40417, '40417'],
  ['BF-2015', 'BF-2015'],
  [0, undefined],
])('reads the id %p of the auction service', (WineID, read) => {
  expect(wineValuations({ valuations: [], wmj: [{ WineID }] })?.wmj).toEqual([{ WineID: read }]);
});
