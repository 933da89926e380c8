import { useWindowDimensions } from 'react-native';

import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';

/**
 * On a tablet in landscape a sheet or a dialog is as wide as the content and stands in the middle. In split screen the
 * window can be narrower than that.
 */
export function useCentredMargin(least = 0) {
  const { width } = useWindowDimensions();
  const middle = useIsTabletLandscape() ? (width - RESPONSIVE_CONTENT_MAX_WIDTH) / 2 : 0;
  return { marginHorizontal: Math.max(least, middle) };
}
