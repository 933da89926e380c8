/** A picture of the device, as cameras and pickers hand it over. */
export type Picture = { uri: string; width: number; height: number };

/** In pixels of the picture. */
export type Area = { originX: number; originY: number; width: number; height: number };

export type ImageEdit = {
  uri: string;
  /** What to cut out; all of the picture when absent. */
  crop?: Area;
  /** One side of the result, the other follows; the size stays when absent. */
  size?: { width?: number; height?: number };
  /** The quality of the JPEG, up to 1. */
  compress: number;
};

/** Writes the edited picture into a file of its own. Rejects when the source isn't a picture. */
export type EditImage = (edit: ImageEdit) => Promise<Picture>;
