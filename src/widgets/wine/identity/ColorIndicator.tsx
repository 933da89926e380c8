import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { MAX_BORDER_RADIUS } from '@/constants/layout';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

const DIAMETER = 9.5;
const MAX_DIAMETER = 20;

export function ColorIndicator({ color }: { color: string }) {
  const { colors } = useCustomTheme();
  const { fontScale } = useWindowDimensions();
  const size = Math.min(DIAMETER * fontScale, MAX_DIAMETER);
  const backgroundColor = colors.wines[color] ?? colors.wines.default;
  return (
    <View
      accessibilityLabel={color}
      accessibilityRole="image"
      accessible
      style={[styles.dot, { backgroundColor, height: size, width: size }]}
    />
  );
}

const styles = StyleSheet.create({ dot: { borderRadius: MAX_BORDER_RADIUS, marginHorizontal: 1 } });
