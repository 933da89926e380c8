import { StyleSheet } from 'react-native';

import type { AppTheme } from '@/design-system/theme/LightTheme';

import { MODE_SWITCH, type RectangularGuide } from './getRectangularGuide';

const SEGMENTS_WIDTH = 320;

type CameraMeasures = {
  theme: AppTheme;
  insets: { left: number; right: number };
  rectangularGuide: RectangularGuide;
  guideRadius: number;
  footerHeight: number;
  barcodeY: number;
  barcodeHeight: number;
  cameraHeight: number;
  isMeasured: boolean;
};

export type WineCameraStyles = ReturnType<typeof createWineCameraStyles>;

export function createWineCameraStyles(measures: CameraMeasures) {
  const { theme, insets, rectangularGuide, guideRadius, footerHeight, barcodeY, barcodeHeight, cameraHeight } =
    measures;
  const { colors, spacing } = theme;
  const help = { paddingHorizontal: spacing.extraLarge, position: 'absolute', width: '100%', zIndex: 10 } as const;
  return StyleSheet.create({
    flex1: { flex: 1 },
    // Hidden until measured, because the controls would jump.
    content: { flex: 1, opacity: measures.isMeasured ? 1 : 0 },
    backdrop: StyleSheet.absoluteFill,
    closeButton: { position: 'absolute', right: 20 + insets.right },
    cameraRotate: { position: 'absolute', right: 64 + insets.right },
    helpText: {
      color: colors.white,
      textAlign: 'center',
      textShadowColor: 'rgba(0, 0, 0, 0.16)',
      textShadowOffset: { height: 1, width: 0 },
      textShadowRadius: 1,
    },
    helpScan: { ...help, top: barcodeY + barcodeHeight / 2 - 6 },
    helpCam: { ...help, top: cameraHeight / 2 - 20 / 3 - 45 },
    // Grows in both directions: otherwise several lines would extend beyond the guide.
    helpEnlarged: { transform: [{ translateY: '-50%' }] },
    previewImageBackground: { backgroundColor: colors.khaki[700], flex: 1 },
    segmentedControlContainer: {
      alignSelf: 'center',
      bottom: footerHeight + MODE_SWITCH.margin,
      maxWidth: '90%',
      position: 'absolute',
      width: SEGMENTS_WIDTH,
      zIndex: 100,
    },
    segmentedControl: { minHeight: MODE_SWITCH.height },
    segmentedActiveFontStyle: { color: colors.black },
    segmentedFontStyle: { color: colors.white },
    cameraDebugGreen: {
      borderColor: 'green',
      borderWidth: StyleSheet.hairlineWidth,
      height: rectangularGuide.height + 2 * guideRadius,
      left: rectangularGuide.x,
      position: 'absolute',
      top: rectangularGuide.y,
      width: rectangularGuide.width + 2 * guideRadius,
      zIndex: 400,
    },
    cameraDebugRed: {
      backgroundColor: 'red',
      height: 1,
      position: 'absolute',
      top: rectangularGuide.height / 2 + guideRadius,
      width: '100%',
      zIndex: 400,
    },
    loading: { backgroundColor: `${colors.black}99`, flex: 1, zIndex: 50 },
  });
}
