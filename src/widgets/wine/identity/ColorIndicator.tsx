import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const DIAMETER = 9.5;
const LARGEST_DIAMETER = 20;

/** A dot in the colour of the wine. It grows with the system's text size. */
export function ColorIndicator({ color }: { color: string }) {
  const { colors } = useCustomTheme();
  const { fontScale } = useWindowDimensions();
  const diameter = DIAMETER * fontScale;
  const size = Math.min(diameter, LARGEST_DIAMETER);
  const backgroundColor = colors.wines[color] ?? colors.wines.default;
  return (
    <View style={[styles.box, { width: Math.min(diameter + 2, LARGEST_DIAMETER + 2) }]}>
      <View
        accessibilityLabel={color}
        accessibilityRole="image"
        accessible
        style={[styles.dot, { backgroundColor, height: size, width: size }]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center' },
  dot: { borderRadius: MAX_BORDER_RADIUS },
});
