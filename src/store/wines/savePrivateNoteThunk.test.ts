import { provideSession } from '@/api/client/apiClient';
import { mockApi } from '@/api/testing/mockApi';
import { startSlices } from '@/store/testing/startSlices';

import { savePrivateNoteThunk } from './savePrivateNoteThunk';
import { selectWineById, wineSlice } from './winesSlice';
import { fetchWineByIdThunk } from './wineThunks';

it('hides a private note from another member who signs in before it is saved', async () => {
  const { dispatch, getState } = startSlices({ wines: wineSlice.reducer });
  mockApi(({ request }) => {
    if (request.startsWith('post')) provideSession(() => ({ id: 'next', accessToken: undefined }));
    return { status: 200, body: { iWine: 5 } };
  });
  await dispatch(fetchWineByIdThunk(5));
  const saving = dispatch(savePrivateNoteThunk({ wineId: 5, text: 'For the wedding' })).unwrap();
  await expect(saving).rejects.toThrow('The session has ended');
  expect(selectWineById(getState(), 5)).toMatchObject({ iWine: 5 });
  expect(selectWineById(getState(), 5)?.MyPrivateNote).toBeUndefined();
});
