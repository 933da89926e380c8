import { BottomSheetFooter as BaseFooter, type BottomSheetFooterProps as BaseFooterProps } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { useFooterMinHeight } from '../sheetHeights';

type BottomSheetFooterProps = BaseFooterProps & { children?: ReactNode };

export function BottomSheetFooter({ animatedFooterPosition, children }: BottomSheetFooterProps) {
  const theme = useCustomTheme();
  const minHeight = useFooterMinHeight();
  const { fontScale } = useWindowDimensions();
  // Large text fills the height, and needs padding below.
  const paddingBottom = fontScale > 1 ? theme.spacing.large : 0;
  return (
    <BaseFooter animatedFooterPosition={animatedFooterPosition}>
      <View style={[getStyles(theme).footer, { minHeight, paddingBottom }]}>{children}</View>
    </BaseFooter>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  footer: {
    alignItems: 'flex-start',
    backgroundColor: colors.surface,
    borderTopColor: colors.gray[200],
    borderTopWidth: spacing.hairline,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: spacing.large,
    paddingTop: spacing.large,
  },
}));
