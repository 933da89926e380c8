import type { Area } from '@/platform/imageEditor/types';

type Size = { width: number; height: number };
type Point = { x: number; y: number };

/** In points: the area that shows the photo, and the circle that marks the crop. */
export type CropFrame = Size & { top: number; diameter: number };

/** Diameter of the circle, as a share of the frame's shorter side. */
const CIRCLE_SHARE = 0.9;

/** `y` is the height of the header above the frame. The circle starts almost as far below the frame's top. */
export function getCropFrame({ width, height, y }: Size & { y: number }, windowHeight: number): CropFrame {
  const diameter = CIRCLE_SHARE * Math.min(width, height);
  const top = Math.max(0, Math.min(y - windowHeight ** 0.25, height - diameter));
  return { width, height, top, diameter };
}

/** At this scale the shorter side of the photo just fills the circle. */
export const getFitScale = (photo: Size, { diameter }: CropFrame) =>
  diameter / Math.min(photo.width, photo.height) + 0.001;

/** Limits of the photo's offset from the centre, in its own pixels, that keep the circle inside the photo. */
export function getTranslateBoundaries(photo: Size, { height, top, diameter }: CropFrame, scale: number) {
  'worklet';
  const maxX = (photo.width - diameter / scale) / 2;
  return {
    minX: -maxX,
    maxX,
    minY: -((photo.height + height / scale) / 2 - (top + diameter) / scale),
    maxY: (photo.height - height / scale) / 2 + top / scale,
  };
}

export function clampToFrame(photo: Size, frame: CropFrame, scale: number, { x, y }: Point): Point {
  'worklet';
  const { minX, maxX, minY, maxY } = getTranslateBoundaries(photo, frame, scale);
  return { x: Math.min(Math.max(x, minX), maxX), y: Math.min(Math.max(y, minY), maxY) };
}

/** The square around the circle, in pixels of the photo. */
export function getCropImageConfig(photo: Size, frame: CropFrame, scale: number, { x, y }: Point): Area {
  const side = frame.diameter / scale;
  return {
    originX: (photo.width - side) / 2 - x,
    originY: (photo.height - frame.height / scale) / 2 + frame.top / scale - y,
    width: side,
    height: side,
  };
}
