import { launchImageLibraryAsync } from 'expo-image-picker';

import type { PhotoLibrary } from './types';

export const pickPictures: PhotoLibrary['pickPictures'] = async ({ isMultiple = false } = {}) => {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: ['images'],
    allowsMultipleSelection: isMultiple,
    quality: 1,
  });
  return (assets ?? []).map(({ uri, width, height }) => ({ uri, width, height }));
};
