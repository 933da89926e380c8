import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';

type EventActionHeaderProps = { title?: string; right?: ReactNode };

export function EventActionHeader({ title, right }: EventActionHeaderProps) {
  const styles = getStyles(useCustomTheme());
  return (
    <View accessible={false} style={styles.header}>
      <Text accessibilityRole="header" style={styles.title} variant="headlineLarge">
        {title}
      </Text>
      {right}
    </View>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  header: {
    alignItems: 'center',
    borderBottomColor: colors.outlineVariant,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: spacing.base,
    justifyContent: 'space-between',
    paddingBottom: spacing.base,
  },
  // `minWidth`: browsers would let a long word, such as a member's name, overflow the sheet.
  title: { flexShrink: 1, minWidth: 0 },
}));
