/** Deletes copies of photos that the member took, chose or edited over a day ago. */
export type DeleteOldPhotos = () => Promise<void>;
