import { answerRequests } from '@/api/testing/answerRequests';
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
    'a wine whose note and bottles were emptied elsewhere and left out',
    [wine, { iWine: 7, Vintage: null }],
    loadTwice,
    { iWine: 7, Vintages: [] },
  ],
  ['nothing in place of a wine', [wine, null], loadTwice, expect.objectContaining(wine)],
  ['a list in place of a wine', [wine, [wine]], loadTwice, expect.objectContaining(wine)],
  ['no vintages', [[wine], null], loadVintagesTwice, ['succeeded', []]],
  ['a record in place of vintages', [[wine], {}], loadVintagesTwice, ['failed', [7]]],
  ['nothing but odd vintages', [[wine], [null, { iWine: 8 }]], loadVintagesTwice, ['failed', [7]]],
  ['an opinion in a text', [wine, { iWine: '7', LikeIt: 'false' }], like, { LikeIt: false }],
  ['an opinion that is kept without a word', [wine, null], like, undefined],
])('bears %s', async (_, answers, act, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const left = [...answers];
  answerRequests(() => ({ status: 200, body: left.shift() as object }));
  expect(await act(start())).toEqual(expected);
});
