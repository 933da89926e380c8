import { useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { configuration } from '@/platform/configuration';

import { createWineCameraStyles } from './createWineCameraStyles';
import { BARCODE_HEIGHT, getBarcodeY, getRectangularGuide, GUIDE_RADIUS } from './getRectangularGuide';
import { useCameraRatioDimensions } from './useCameraRatioDimensions';

export function useWineCameraStyles(isBarcodeMode = false) {
  const theme = useCustomTheme();
  const insets = useSafeAreaInsets();
  const { width } = useWindowDimensions();
  const sizes = useCameraRatioDimensions();
  const { cameraHeight, footerHeight, isMeasured } = sizes;

  const rectangularGuide = getRectangularGuide({
    windowWidth: width,
    leftInset: insets.left,
    cameraHeight,
    isBarcodeMode,
  });
  const styles = createWineCameraStyles({
    theme,
    insets,
    rectangularGuide,
    guideRadius: GUIDE_RADIUS,
    footerHeight,
    barcodeY: getBarcodeY(cameraHeight),
    barcodeHeight: BARCODE_HEIGHT,
    cameraHeight,
    isMeasured,
  });
  return { ...sizes, theme, styles, rectangularGuide, featureFlags: configuration.features };
}
