import { getWinesDates, getWinesValuation } from '@/api/memberWine';
import { mockApi } from '@/api/testing/mockApi';
import { startSlices } from '@/store/testing/startSlices';

import { selectVintages, selectWineById, wineSlice } from './winesSlice';
import { fetchVintagesThunk, fetchWineByIdThunk, likeDislikeWineThunk } from './wineThunks';

const start = () => startSlices({ wines: wineSlice.reducer });
type Store = ReturnType<typeof start>;

const wine = { iWine: 7, Wine: 'Quill', Vintage: 2015, MyPrivateNote: 'Decant', MyHoldings: { InCellar: [{}] } };

const loadTwice = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchWineByIdThunk(7));
  await dispatch(fetchWineByIdThunk(7));
  return selectWineById(getState(), 7);
};
const loadVintagesTwice = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchVintagesThunk(7));
  await dispatch(fetchVintagesThunk(7));
  return [getState().wines.fetchStatus.vintages, selectVintages(getState(), 7).map(({ iWine }) => iWine)];
};
const like = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchWineByIdThunk(7));
  await dispatch(likeDislikeWineThunk({ wineId: 7, likeIt: 0 })).unwrap();
  return selectWineById(getState(), 7)?.LikeIt;
};

it.each<[string, unknown[], (store: Store) => unknown, unknown]>([
  [
    'missing fields of a wine whose note and bottles were deleted elsewhere',
    [wine, { iWine: 7, Vintage: null }],
    loadTwice,
    { iWine: 7, Vintages: [] },
  ],
  [
    'objects for the names of a wine',
    [wine, { iWine: 7, Wine: 'Quill', Designation: {}, Vineyard: { Name: 'Hill' }, Producer: 1865 }],
    loadTwice,
    { iWine: 7, Wine: 'Quill', Producer: '1865', Vintages: [] },
  ],
  ['null instead of a wine', [wine, null], loadTwice, expect.objectContaining(wine)],
  ['an array instead of a wine', [wine, [wine]], loadTwice, expect.objectContaining(wine)],
  ['null instead of vintages', [[wine], null], loadVintagesTwice, ['succeeded', []]],
  ['an object instead of vintages', [[wine], {}], loadVintagesTwice, ['failed', [7]]],
  ['nothing but malformed vintages', [[wine], [null, { iWine: 8 }]], loadVintagesTwice, ['failed', [7]]],
  ['an opinion as a string', [wine, { iWine: '7', LikeIt: 'false' }], like, { LikeIt: false }],
  ['an empty response to an opinion', [wine, null], like, undefined],
  [
    'malformed drinking windows',
    [{ DrinkDates: { QV: { BeginConsume: '2020', EndConsume: null }, BR: null, HT: { Source: 'Harrowfen' } } }],
    () => getWinesDates(7),
    { DrinkDates: { QV: { BeginConsume: 2020 }, HT: { Source: 'Harrowfen' } } },
  ],
  ['an empty array instead of drinking windows', [{ DrinkDates: [] }], () => getWinesDates(7), { DrinkDates: {} }],
  ['missing drinking windows', [{}], () => getWinesDates(7), { DrinkDates: {} }],
  [
    "values of a wine without the member's own",
    [{ community: [{ Size: '750ml', AveragePrice: 9 }] }],
    () => getWinesValuation(7),
    { valuations: [], community: [{ Size: '750ml', AveragePrice: 9 }], wmj: [] },
  ],
  [
    'valuations as strings, without a size or without a value',
    [
      {
        valuations: [null, { iSize: '4', Valuation: '45' }, { Size: '1.5L', Valuation: null }],
        community: [{ AveragePrice: 9 }],
        wmj: {},
      },
    ],
    () => getWinesValuation(7),
    {
      valuations: [
        { iSize: 4, Size: '750ml', Valuation: 45, SortUsage: 0 },
        { Size: '1.5L', SortUsage: 0 },
      ],
      community: [{ AveragePrice: 9 }],
      wmj: [],
    },
  ],
])('tolerates %s', async (_, responses, act, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const left = [...responses];
  mockApi(() => ({ status: 200, body: left.shift() as object }));
  expect(await act(start())).toEqual(expected);
});
