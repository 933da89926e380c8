import { BottomSheetFooter as KitFooter, type BottomSheetFooterProps as KitFooterProps } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { View } from 'react-native';

import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { useGetBottomSheetFooterHeight } from '../sheetHeights';

type BottomSheetFooterProps = KitFooterProps & { children?: ReactNode };

/** Stays at the lower edge of a sheet while its content scrolls. */
export function BottomSheetFooter({ animatedFooterPosition, children }: BottomSheetFooterProps) {
  const height = useGetBottomSheetFooterHeight();
  return (
    <KitFooter animatedFooterPosition={animatedFooterPosition}>
      <View style={[getStyles(useCustomTheme()).footer, { minHeight: height }]}>{children}</View>
    </KitFooter>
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
