export type Picture = { uri: string; width: number; height: number };

/** In pixels of the picture. */
export type Area = { originX: number; originY: number; width: number; height: number };

export type ImageEdit = {
  uri: string;
  /** The part to keep; the whole picture when absent. */
  crop?: Area;
  /** Width or height of the result: the other side keeps the aspect ratio. If absent, the size is kept. */
  size?: { width?: number; height?: number };
  /** JPEG quality, from 0 to 1. */
  compress: number;
};

/** Writes the edited picture to a new file. Rejects when the source isn't a picture. */
export type EditImage = (edit: ImageEdit) => Promise<Picture>;
