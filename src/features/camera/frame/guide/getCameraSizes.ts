import { getIsTabletDevice } from '@/platform/deviceType';

export const MIN_FOOTER_HEIGHT = getIsTabletDevice() ? 130 : 100;

const HEADER_SHARE = 0.06;
const PREVIEW_RATIO = 4 / 3;

type Measures = { window: { width: number; height: number }; viewHeight: number };

/** A whole 4:3 picture between header and footer where there is room, else as much of one as they leave. */
export function getCameraSizes({ window, viewHeight }: Measures) {
  const header = HEADER_SHARE * window.height;
  const picture = window.width * PREVIEW_RATIO;
  const available = viewHeight - header - MIN_FOOTER_HEIGHT;
  const isFitting = picture + header + MIN_FOOTER_HEIGHT <= window.height;
  const cameraHeight = isFitting ? picture : available;
  // What is left over, or missing, is shared.
  const share = (cameraHeight - available) / 2;
  return { headerHeight: header - share, footerHeight: MIN_FOOTER_HEIGHT - share, cameraHeight };
}
