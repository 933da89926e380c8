import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Spacing } from '@/design-system/theme/spacing';

/** In points from the top left of the camera area. What stays clear is larger by the radius on every side's end. */
export type RectangularGuide = { x: number; y: number; width: number; height: number; radius: number };

const HALF_SVG = 24;
export const GUIDE_RADIUS = 12;
export const BARCODE_HEIGHT = 130;

const LABEL_SHARE = 0.75;
/** Labels are held a little above the middle. */
const LABEL_LIFT = 45;

export const getBarcodeY = (cameraHeight: number) => (cameraHeight - BARCODE_HEIGHT) / 2;

type Room = { windowWidth: number; leftInset: number; cameraHeight: number; isBarcodeMode: boolean };

/** Where the member is to place a label, or a code. */
export function getRectangularGuide({ windowWidth, leftInset, cameraHeight, isBarcodeMode }: Room): RectangularGuide {
  const width = Math.min(windowWidth - 2 * Spacing.largest - HALF_SVG, RESPONSIVE_CONTENT_MAX_WIDTH);
  const isWidest = width === RESPONSIVE_CONTENT_MAX_WIDTH;
  const height = isBarcodeMode ? BARCODE_HEIGHT : LABEL_SHARE * cameraHeight;
  return {
    x: isWidest ? (windowWidth - RESPONSIVE_CONTENT_MAX_WIDTH) / 2 : Spacing.largest + leftInset,
    // In low windows the lift would take its upper corners out of sight.
    y: isBarcodeMode ? getBarcodeY(cameraHeight) : Math.max((cameraHeight - height) / 2 - LABEL_LIFT, Spacing.base),
    width,
    height,
    radius: GUIDE_RADIUS,
  };
}
