import { useWindowDimensions } from 'react-native';

import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { RESPONSIVE_CONTENT_MAX_WIDTH } from '../text/layout';

/** On a tablet in landscape a sheet is as wide as the content and stands in the middle. */
export function useCentredSheetStyle() {
  const { width } = useWindowDimensions();
  return { marginHorizontal: useIsTabletLandscape() ? (width - RESPONSIVE_CONTENT_MAX_WIDTH) / 2 : 0 };
}
