import { StyleSheet } from 'react-native';

import { getIsTabletDevice } from '@/platform/deviceType';

import type { AppTheme } from '../theme/LightTheme';
import { Spacing } from '../theme/spacing';

const isTablet = getIsTabletDevice();

export const cardStyles = StyleSheet.create({
  defaultCardPadding: { padding: isTablet ? Spacing.larger : Spacing.large },
  defaultCardSpacing: { gap: isTablet ? Spacing.base : Spacing.smaller },
  globalCardSpacing: { gap: isTablet ? Spacing.larger : Spacing.large },
  collectionCardPadding: {
    paddingLeft: isTablet ? Spacing.larger : Spacing.large,
    paddingRight: isTablet ? Spacing.large : Spacing.baseAndAHalf,
    paddingVertical: isTablet ? Spacing.large : Spacing.baseAndAHalf,
  },
});

/** For list rows: edge to edge with `fullwidth`, otherwise separate cards. */
export const createCardStyles = ({ colors, roundness, spacing }: AppTheme, { fullwidth }: { fullwidth?: boolean }) =>
  StyleSheet.create({
    container: {
      gap: spacing.smaller,
      minHeight: 100,
      width: '100%',
      ...(fullwidth
        ? { borderBottomColor: colors.gray[200], borderBottomWidth: spacing.hairline, borderRadius: 0 }
        : { borderRadius: roundness, borderWidth: spacing.hairline }),
    },
    content: { gap: spacing.base, paddingVertical: spacing.base },
  });
