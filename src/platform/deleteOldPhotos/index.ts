import { Directory, File, Paths } from 'expo-file-system';

import { describeError } from '@/utils/describeError';
import { millisPerDay } from '@/utils/isoDates';
import { whenIdle } from '@/utils/whenIdle';

import type { DeleteOldPhotos } from './types';

/** Cache folders of `expo-camera`, `expo-image-manipulator` and `expo-image-picker`, which never empty them. */
const FOLDERS = ['Camera', 'ImageManipulator', 'ImagePicker'];

export const deleteOldPhotos: DeleteOldPhotos = async () => {
  const dayAgo = Date.now() - millisPerDay;
  try {
    const paths = FOLDERS.flatMap((folder) =>
      (new Directory(Paths.cache, folder).info().files ?? []).map((name) => [folder, name]),
    );
    for (const path of paths) {
      // One by one, because file access blocks JavaScript, and there can be thousands.
      await new Promise<void>((resolve) => whenIdle(resolve));
      const file = new File(Paths.cache, ...path);
      if ((file.lastModified ?? dayAgo) < dayAgo) file.delete();
    }
  } catch (error) {
    console.warn('Old photos remain until the next start', describeError(error));
  }
};
