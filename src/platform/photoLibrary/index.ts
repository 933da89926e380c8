import { requestMediaLibraryPermissionsAsync } from 'expo-image-picker';
import { Asset, requestPermissionsAsync } from 'expo-media-library';

import { pickPictures } from './pickPictures';
import type { PhotoLibrary } from './types';

export const photoLibrary: PhotoLibrary = {
  requestPermission: async () => (await requestMediaLibraryPermissionsAsync()).granted,
  pickPictures,
  async savePicture(uri) {
    const { granted } = await requestPermissionsAsync(true);
    if (granted) await Asset.create(uri);
    return granted;
  },
};
