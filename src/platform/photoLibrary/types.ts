import type { Picture } from '../imageEditor/types';

export type PhotoLibrary = {
  /** Asks for access to the photos if it is required and undecided. Returns whether it is granted. */
  requestPermission: () => Promise<boolean>;
  /** Returns an empty list if the member closes the picker. */
  pickPictures: (options?: { isMultiple?: boolean }) => Promise<Picture[]>;
  /** Like `requestPermission`, but for adding photos, which needs a narrower permission. */
  requestPermissionToSave: () => Promise<boolean>;
  /** Requests that permission first: returns false if denied. Rejects if saving fails, such as when storage is full. */
  savePicture: (uri: string) => Promise<boolean>;
};
