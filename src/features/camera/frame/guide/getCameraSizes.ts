import { getIsTabletDevice } from '@/platform/deviceType';

export const MIN_FOOTER_HEIGHT = getIsTabletDevice() ? 130 : 100;

const HEADER_SHARE = 0.06;
const PREVIEW_RATIO = 4 / 3;

type Measures = { window: { width: number; height: number }; viewHeight: number };

/** A full 4:3 preview between header and footer if it fits, otherwise the height that they leave. */
export function getCameraSizes({ window, viewHeight }: Measures) {
  const header = HEADER_SHARE * window.height;
  const picture = window.width * PREVIEW_RATIO;
  const available = viewHeight - header - MIN_FOOTER_HEIGHT;
  const isFitting = picture + header + MIN_FOOTER_HEIGHT <= window.height;
  const cameraHeight = isFitting ? picture : available;
  // Header and footer share the surplus or the missing height.
  const share = (cameraHeight - available) / 2;
  return { headerHeight: header - share, footerHeight: MIN_FOOTER_HEIGHT - share, cameraHeight };
}
