import { View } from 'react-native';

import { useColumnInset } from '@/design-system/scaffolding/useColumnInset';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** Stays at the top of the list while the wines of its section pass. */
export function SectionHeader({ title }: { title: string }) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={[styles.band, useColumnInset()]}>
      <Text accessibilityRole="header" variant="bodySmall" weight="bold">
        {title}
      </Text>
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  band: {
    backgroundColor: colors.gray[100],
    borderBottomColor: colors.border,
    borderBottomWidth: spacing.hairline,
    paddingVertical: spacing.small,
  },
}));
