import { File, Paths } from 'expo-file-system';

import { millisPerDay } from '@/utils/isoDates';

import { deleteOldPhotos } from '.';

const createFile = (path: string) => {
  const file = new File(Paths.cache, path);
  file.create({ intermediates: true });
  return file;
};

it('deletes only photos older than a day, even if one of the folders is missing', async () => {
  const old = ['Camera/old.jpg', 'ImagePicker/old.jpg'].map(createFile);
  const other = createFile('Other/old.jpg');
  const recent = createFile('Camera/recent.jpg');
  jest.useFakeTimers({ now: recent.lastModified! + millisPerDay });

  void deleteOldPhotos();
  await jest.runAllTimersAsync();
  expect(old.map(({ exists }) => exists)).toEqual([false, false]);
  expect([other.exists, recent.exists]).toEqual([true, true]);
});
