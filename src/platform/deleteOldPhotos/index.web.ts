import type { DeleteOldPhotos } from './types';

/** Browsers keep photos in memory only. */
export const deleteOldPhotos: DeleteOldPhotos = async () => {};
