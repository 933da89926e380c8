import { StyleSheet } from 'react-native';
import type { EdgeInsets } from 'react-native-safe-area-context';

import type { AppTheme } from '../theme/LightTheme';

type SheetMeasures = { theme: AppTheme; insets: EdgeInsets; isKeyboardOpen?: boolean; footerHeight?: number };

export const getBottomSheetStyles = ({
  theme: { colors, spacing },
  insets,
  isKeyboardOpen = false,
  footerHeight = 0,
}: SheetMeasures) =>
  StyleSheet.create({
    scrollContainer: { marginBottom: footerHeight + spacing.large },
    container: {
      paddingBottom: footerHeight + spacing.large,
      paddingHorizontal: spacing.large,
      paddingTop: spacing.large,
    },
    description: { color: colors.gray[700] },
    footer: {
      backgroundColor: colors.white,
      borderTopColor: colors.gray[300],
      borderTopWidth: spacing.hairline,
      paddingBottom: isKeyboardOpen ? spacing.large : Math.max(insets.bottom, spacing.large),
      paddingHorizontal: spacing.large,
      paddingTop: spacing.large,
    },
  });
