import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

import { pickPictures } from './pickPictures';
import type { PhotoLibrary } from './types';

const requestPermissionToSave = async () => (await requestPermissionsAsync(true)).granted;

export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => (await requestMediaLibraryPermissionsAsync()).granted,
  pickPictures,
  requestPermissionToSave,
  async savePicture(uri) {
    const granted = await requestPermissionToSave();
    if (granted) await Asset.create(uri);
    return granted;
  },
};
