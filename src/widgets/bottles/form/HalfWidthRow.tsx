import type { ReactNode } from 'react';
import { View } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** Two fields side by side, or one below the other where texts are enlarged. */
export function HalfWidthRow({ children }: { children: [ReactNode, ReactNode] }) {
  const styles = getStyles(useCustomTheme());
  return (
    <View style={styles.row}>
      {children.map((field, index) => (
        <View key={index} style={styles.half}>
          {field}
        </View>
      ))}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.large },
  half: { flexBasis: 140, flexGrow: 1 },
}));
