import type { ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';

import { MAX_FONT_SCALE } from '@/design-system/text/layout';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const MIN_FIELD_WIDTH = 140;

/** Two fields side by side, or stacked if text is enlarged. */
export function HalfWidthRow({ children }: { children: [ReactNode, ReactNode] }) {
  const styles = getStyles(useCustomTheme());
  const { fontScale } = useWindowDimensions();
  const wholeField = { width: MIN_FIELD_WIDTH * Math.min(fontScale, MAX_FONT_SCALE) };
  return (
    <View style={styles.row}>
      {children.map((field, index) => (
        <View key={index} style={[styles.half, wholeField]}>
          {field}
        </View>
      ))}
    </View>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing.large },
  half: { flexGrow: 1 },
}));
