import { deleteProfilePhoto, updateProfilePhoto } from './profile';
import { mockApi } from './testing/mockApi';

jest.mock('@/platform/filePart', () => jest.requireActual<object>('@/platform/filePart/index.web'));

const readUri = jest.spyOn(globalThis, 'fetch');

it('sends a photo as a file', async () => {
  readUri.mockResolvedValue(new Response(new Uint8Array(4)));
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await updateProfilePhoto({ uri: 'blob:photo' });
  const photo = (requests[0]?.body as FormData).get('photo') as File;
  expect(requests[0]?.request).toBe('put /images/profile/photo');
  expect([photo.name, photo.type, photo.size]).toEqual(['profilePic', 'image/jpeg', 4]);
});

it('uploads a new photo only after the retry of an earlier deletion', async () => {
  readUri.mockResolvedValue(new Response(new Uint8Array(4)));
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(() => (requests.length > 1 ? { status: 200, body: {} } : {}));
  await Promise.all([deleteProfilePhoto(), updateProfilePhoto({ uri: 'blob:photo' })]);
  expect(requests.map(({ request }) => request.split(' ')[0])).toEqual(['delete', 'delete', 'put']);
});

it('fails when the photo no longer exists', async () => {
  readUri.mockRejectedValue(new TypeError('Failed to fetch'));
  jest.spyOn(console, 'warn').mockImplementation();
  const requests = mockApi(() => ({ status: 200, body: {} }));
  await expect(updateProfilePhoto({ uri: 'blob:photo' })).rejects.toThrow('Failed to fetch');
  expect(requests).toEqual([]);
});
