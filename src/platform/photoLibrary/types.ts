import type { Picture } from '../imageEditor/types';

export type PhotoLibrary = {
  /** Asks the member, if the system wants that and they haven't decided yet. Tells whether the photos may be opened. */
  requestPermission: () => Promise<boolean>;
  /** Lets the member choose pictures: none when they close the picker. */
  pickPictures: (options?: { isMultiple?: boolean }) => Promise<Picture[]>;
  /** The same for adding photos, which needs less. */
  requestPermissionToSave: () => Promise<boolean>;
  /** Asks for that permission first. False when it is refused; rejects when there is no room. */
  savePicture: (uri: string) => Promise<boolean>;
};
