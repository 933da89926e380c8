import { StyleSheet } from 'react-native';

import { getIsTabletDevice, getIsTabletLandscape } from '@/platform/deviceType';

import { globalColorsTokens } from '../theme/colors';
import { Spacing } from '../theme/spacing';
import { RESPONSIVE_CONTENT_MAX_WIDTH } from './layout';

const isTablet = getIsTabletDevice();

/** Evaluated once, at first use: a tablet that is rotated later keeps them. */
export const containerStyles = StyleSheet.create({
  scrollContentContainer: {
    alignItems: 'center',
    flexDirection: 'column',
    gap: isTablet ? Spacing.base : Spacing.smaller,
  },
  parentSectionContainer: { gap: isTablet ? Spacing.larger : Spacing.large },
  screenPaddingBottom: { paddingBottom: isTablet ? Spacing.larger : Spacing.large },
  maxWidthContainer: {
    alignSelf: 'center',
    maxWidth: RESPONSIVE_CONTENT_MAX_WIDTH,
    width: '100%',
    ...(getIsTabletLandscape() ? { paddingHorizontal: 0 } : {}),
  },
  horizontalPadding: { paddingHorizontal: Spacing.large },
  screenHeader: { backgroundColor: globalColorsTokens.white, height: isTablet ? 72 : 64 },
});

export const FLEX_STYLE = { flex: 1 } as const;
