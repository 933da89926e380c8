import { clamp } from 'es-toolkit/math/clamp';

import { editImage } from '.';
import type { Area, Picture } from './types';

const MAX_CROP = 2500;

type Size = { width: number; height: number };

/** Moves the area into the picture. Shrinks it only if it is larger, and keeps its aspect ratio. */
function fitInto(picture: Size, area: Area): Area {
  const scale = Math.min(1, picture.width / area.width, picture.height / area.height);
  const width = Math.round(area.width * scale);
  const height = Math.round(area.height * scale);
  return {
    originX: clamp(Math.round(area.originX), 0, picture.width - width),
    originY: clamp(Math.round(area.originY), 0, picture.height - height),
    width,
    height,
  };
}

/** Sets only the longer side, so that a wrong recorded size doesn't distort the picture. */
function limitTo(maxLength: number, { width, height }: Size) {
  if (Math.max(width, height) <= maxLength) return undefined;
  return height > width ? { height: maxLength } : { width: maxLength };
}

type Resizing = {
  asset: Picture;
  maxLength?: number;
  compress?: number;
  /** Crops to this area, up to 2500 pixels whatever `maxLength` is. */
  crop?: Area;
};

/** Photos go through here before they leave the device: as JPEGs, small enough for a slow connection. */
export function resizeImage({ asset, maxLength = 1024, compress = 1, crop }: Resizing): Promise<Picture> {
  const area = crop && fitInto(asset, crop);
  const size = area ? limitTo(MAX_CROP, area) : limitTo(maxLength, asset);
  return editImage({ uri: asset.uri, crop: area, size, compress });
}
