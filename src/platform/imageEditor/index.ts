import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';

import type { EditImage } from './types';

export const editImage: EditImage = async ({ uri, crop, size, compress }) => {
  const edit = ImageManipulator.manipulate(uri);
  if (crop) edit.crop(crop);
  if (size) edit.resize(size);
  const image = await edit.renderAsync();
  try {
    return await image.saveAsync({ format: SaveFormat.JPEG, compress });
  } finally {
    // Decoded photos take some 50 MB, which the garbage collector doesn't see.
    edit.release();
    image.release();
  }
};
