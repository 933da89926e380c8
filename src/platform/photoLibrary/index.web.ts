import { pickPictures } from './pickPictures';
import type { PhotoLibrary } from './types';

/** A page can't add to the device's photos: this records what a phone would have saved. */
export const savedPictures: string[] = [];

/** Needs no permission: the browser's own picker returns the chosen pictures only. */
export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => true,
  pickPictures,
  requestPermissionToSave: async () => true,
  async savePicture(uri) {
    savedPictures.push(uri);
    return true;
  },
};

// Tests read the list and replace the functions.
Object.assign(globalThis, { photoLibrary, savedPictures });
