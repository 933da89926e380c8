import { RESPONSIVE_CONTENT_MAX_WIDTH } from '@/design-system/text/layout';
import { Spacing } from '@/design-system/theme/spacing';

/** In points from the top left of the camera area. The clear area is wider and higher by twice the radius. */
export type RectangularGuide = { x: number; y: number; width: number; height: number; radius: number };

const HALF_SVG = 24;
export const GUIDE_RADIUS = 12;
export const BARCODE_HEIGHT = 130;

/** The mode switch is over the preview, near its bottom. */
export const MODE_SWITCH = { height: 45, margin: 20 };

const LABEL_SHARE = 0.75;
/** Shifts the label guide up from the middle. */
const LABEL_LIFT = 45;

export const getBarcodeY = (cameraHeight: number) => (cameraHeight - BARCODE_HEIGHT) / 2;

type GuideSpace = { windowWidth: number; leftInset: number; cameraHeight: number; isBarcodeMode: boolean };

/** The area in which the member is to place a label or a code. */
export function getRectangularGuide({
  windowWidth,
  leftInset,
  cameraHeight,
  isBarcodeMode,
}: GuideSpace): RectangularGuide {
  const width = Math.min(windowWidth - 2 * Spacing.largest - HALF_SVG, RESPONSIVE_CONTENT_MAX_WIDTH);
  const isWidest = width === RESPONSIVE_CONTENT_MAX_WIDTH;
  const labelHeight = LABEL_SHARE * cameraHeight;
  // In short windows the lift would push the upper corners out of the preview.
  const labelY = Math.max((cameraHeight - labelHeight) / 2 - LABEL_LIFT, Spacing.base);
  const switchY = cameraHeight - MODE_SWITCH.margin - MODE_SWITCH.height;
  return {
    x: isWidest ? (windowWidth - RESPONSIVE_CONTENT_MAX_WIDTH) / 2 : Spacing.largest + leftInset,
    y: isBarcodeMode ? getBarcodeY(cameraHeight) : labelY,
    width,
    height: isBarcodeMode ? BARCODE_HEIGHT : Math.min(labelHeight, switchY - Spacing.large - 2 * GUIDE_RADIUS - labelY),
    radius: GUIDE_RADIUS,
  };
}
