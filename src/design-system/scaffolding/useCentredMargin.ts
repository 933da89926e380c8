import { useWindowDimensions } from 'react-native';

import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';

/**
 * On tablets in landscape, sheets and dialogs are centred and as wide as the content. In split screen the window can be
 * narrower than that.
 */
export function useCentredMargin(minMargin = 0) {
  const { width } = useWindowDimensions();
  const middle = useIsTabletLandscape() ? (width - RESPONSIVE_CONTENT_MAX_WIDTH) / 2 : 0;
  return { marginHorizontal: Math.max(minMargin, middle) };
}
