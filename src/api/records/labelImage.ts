import { id, integer, record, text, type Infer } from '@/utils/parsing/schema';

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
export type LabelImage = Infer<typeof labelImage>;
