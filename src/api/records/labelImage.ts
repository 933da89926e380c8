export type LabelImage = {
  LabelId: number;
  ImageUrl: string;
  ThumbnailUrl: string;
  FileName: string;
  ImageName: string;
  ImageType: string;
  iUploadUser: number;
  Vintage?: number;
};
