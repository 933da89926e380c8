import { deleteProfilePhoto, updateProfilePhoto } from './profile';
import { answerRequests } from './testing/answerRequests';

jest.mock('@/platform/filePart', () => jest.requireActual<object>('@/platform/filePart/index.web'));

const readAddress = jest.spyOn(globalThis, 'fetch');

it('sends a photo as a file', async () => {
  readAddress.mockResolvedValue(new Response(new Uint8Array(4)));
  const sent = answerRequests(() => ({ status: 200, body: {} }));
  await updateProfilePhoto({ uri: 'blob:photo' });
  const photo = (sent[0]?.body as FormData).get('photo') as File;
  expect(sent[0]?.request).toBe('put /images/profile/photo');
  expect([photo.name, photo.type, photo.size]).toEqual(['profilePic', 'image/jpeg', 4]);
});

it('uploads a new photo only after the retry of an earlier deletion', async () => {
  readAddress.mockResolvedValue(new Response(new Uint8Array(4)));
  jest.spyOn(console, 'warn').mockImplementation();
  const sent = answerRequests(() => (sent.length > 1 ? { status: 200, body: {} } : {}));
  await Promise.all([deleteProfilePhoto(), updateProfilePhoto({ uri: 'blob:photo' })]);
  expect(sent.map(({ request }) => request.split(' ')[0])).toEqual(['delete', 'delete', 'put']);
});

it('fails when the photo no longer exists', async () => {
  readAddress.mockRejectedValue(new TypeError('Failed to fetch'));
  jest.spyOn(console, 'warn').mockImplementation();
  const sent = answerRequests(() => ({ status: 200, body: {} }));
  await expect(updateProfilePhoto({ uri: 'blob:photo' })).rejects.toThrow('Failed to fetch');
  expect(sent).toEqual([]);
});
