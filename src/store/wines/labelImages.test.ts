import { respondManually } from '@/api/testing/mockApi';
import { selectBottles } from '@/store/collection/cellarSelectors';
import { cellarSlice } from '@/store/collection/cellarSlice';
import { fetchBottlesThunk } from '@/store/collection/cellarThunks';
import { userSlice } from '@/store/members/usersSlice';
import { addLabelSearchMatchThunk } from '@/store/search/searchThunks';
import type { AppDispatch } from '@/store/store';
import { startSlices } from '@/store/testing/startSlices';

import { addLabelImage } from './addLabelImage';
import { removeLabelImage } from './removeLabelImage';
import { wineSlice } from './winesSlice';

const collection = (ImageFileName: string) => ({
  body: { Results: [{ iBottle: 1, iWine: 5, Wine: 'Quill', BottleState: 1, ImageFileName }] },
});

it.each<[string, (dispatch: AppDispatch) => Promise<unknown>]>([
  ['added', (dispatch) => dispatch(addLabelImage(5, { uri: 'file:///a.jpg', width: 400, height: 300 }))],
  ['removed', (dispatch) => dispatch(removeLabelImage(5, 50))],
  ['matched to the wine', (dispatch) => dispatch(addLabelSearchMatchThunk({ iWine: 5, iCapture: 51 }))],
])('updates the picture in the collection after a label was %s, even during a load', async (_, change) => {
  const { dispatch, getState } = startSlices({
    mycellar: cellarSlice.reducer,
    users: userSlice.reducer,
    wines: wineSlice.reducer,
  });
  const respond = respondManually();
  const firstLoad = dispatch(fetchBottlesThunk());
  await respond(0, collection('old'));
  await firstLoad;

  const load = dispatch(fetchBottlesThunk());
  const changed = change(dispatch);
  await respond(2, { body: { data: { FileName: 'new', iLabel: 51, iWine: 5 } } });
  await changed;
  await respond(3, collection('new'));
  await respond(1, collection('old'));
  await respond(4, collection('new'));
  await load;
  expect(selectBottles(getState())[0]?.imageFileName).toBe('new');
});
