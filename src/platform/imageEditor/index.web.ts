import { drawPicture } from './drawPicture';
import type { EditImage } from './types';

export const editImage: EditImage = async ({ uri, ...edit }) => {
  const file = await fetch(uri);
  return drawPicture(await createImageBitmap(await file.blob()), edit);
};
