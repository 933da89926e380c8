import { id, integer, record, text, type Read } from '@/utils/answers/reading';

export const labelImage = record({
  LabelId: id,
  ImageUrl: text,
  ThumbnailUrl: text,
  FileName: text,
  ImageName: text,
  ImageType: text,
  iUploadUser: id,
  Vintage: integer,
});
export type LabelImage = Read<typeof labelImage>;
