import { pickPictures } from './pickPictures';
import type { PhotoLibrary } from './types';

/** A page can't add to the photos of the device: it notes what a phone would have saved. */
export const savedPictures: string[] = [];

/** Needs no permission: the browser's own picker hands over the chosen pictures only. */
export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => true,
  pickPictures,
  requestPermissionToSave: async () => true,
  async savePicture(uri) {
    savedPictures.push(uri);
    return true;
  },
};

// Tests read the list, and put answers of their own in place of the functions.
Object.assign(globalThis, { photoLibrary, savedPictures });
