import { provideSession } from '@/api/client/apiClient';
import { answerRequests } from '@/api/testing/answerRequests';
import { connectToService } from '@/api/testing/connectToService';
import { startSlices } from '@/store/testing/startSlices';

import { savePrivateNote } from './savePrivateNote';
import { selectWineById, wineSlice } from './winesSlice';
import { fetchWineByIdThunk } from './wineThunks';

it('keeps a private note from whoever signs in before it is saved', async () => {
  const { dispatch, getState } = startSlices({ wines: wineSlice.reducer });
  answerRequests(({ request }) => {
    if (request.startsWith('post')) provideSession(() => ({ id: 'next', accessToken: undefined }));
    return { status: 200, body: { iWine: 5 } };
  });
  await dispatch(fetchWineByIdThunk(5));
  await expect(dispatch(savePrivateNote(5, 'For the wedding'))).rejects.toThrow('The session has ended');
  expect(selectWineById(getState(), 5)).toMatchObject({ iWine: 5 });
  expect(selectWineById(getState(), 5)?.MyPrivateNote).toBeUndefined();
});

it.each(['Two left & “corked”', ''])('saves the private note "%s" though the answer was lost', async (text) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { member } = await connectToService();
  const { dispatch, getState } = startSlices({ wines: wineSlice.reducer });
  await dispatch(savePrivateNote(112015, 'Earlier'));
  answerRequests(async ({ request, body }) => {
    const [method = '', path = ''] = request.split(' ');
    const content = typeof body === 'string' ? (JSON.parse(body) as object) : undefined;
    const answer = await member.send(method.toUpperCase() as 'POST', path, content);
    return method === 'get' ? answer : {};
  });
  await dispatch(savePrivateNote(112015, text));
  expect(selectWineById(getState(), 112015)?.MyPrivateNote ?? '').toContain(text.slice(0, 8));
});
