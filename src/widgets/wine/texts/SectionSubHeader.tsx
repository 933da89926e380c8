import type { ReactNode } from 'react';
import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { containerStyles } from '@/design-system/text/containerStyles';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

type SectionSubHeaderProps = {
  children: ReactNode;
  /** Uses the padding of rows: the column's inset is for the whole window, and a sheet may be narrower. */
  isInSheet?: boolean;
};

/** The row between the header of a section and its wines. */
export function SectionSubHeader({ children, isInSheet = false }: SectionSubHeaderProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const isTabletLandscape = useIsTabletLandscape();
  const inset = useColumnInset();
  return (
    <View
      style={[styles.row, isInSheet ? containerStyles.horizontalPadding : inset, isTabletLandscape && styles.ruled]}
    >
      <Text
        color={theme.colors.onBackground}
        ellipsizeMode="tail"
        numberOfLines={1}
        variant="bodySmall"
        weight="medium"
      >
        {children}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: { backgroundColor: colors.background, paddingVertical: spacing.base },
  ruled: { borderBottomColor: colors.border, borderBottomWidth: spacing.hairline },
}));
