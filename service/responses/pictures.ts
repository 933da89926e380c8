import type { LabelImage } from '@/api/records/labelImage';

import type { Viewer } from '../http/api';
import type { Member, StoredLabel } from '../store/records';

// Sizes of generated pictures, in pixels.
export const LABEL_SIZE = { width: 300, height: 400 };
export const PHOTO_SIZE = { width: 200, height: 200 };

type Origin = Pick<Viewer, 'origin'>;

export const labelUrl = ({ origin }: Origin, fileName: string) => `${origin}/images/labels/${fileName}.jpg`;
export const labelThumbnailUrl = ({ origin }: Origin, fileName: string, folder = 'labels') =>
  `${origin}/images/${folder}/${fileName}_100x.jpg`;
export const photoId = ({ photo, iUser }: Member) => (photo === undefined ? undefined : iUser);
export const photoUrl = ({ origin }: Origin, { photo }: Member) =>
  photo === undefined ? null : `${origin}/images/photos/${photo}.jpg`;

export const labelImage = (viewer: Origin, { FileName, ...label }: StoredLabel): LabelImage => ({
  ...label,
  FileName,
  ImageName: FileName,
  ImageType: 'image/jpeg',
  ImageUrl: labelUrl(viewer, FileName),
  ThumbnailUrl: labelThumbnailUrl(viewer, FileName),
});
