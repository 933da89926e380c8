import { View, type StyleProp, type ViewStyle } from 'react-native';

import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

/** A dot in the upper right corner of its container. Omit `label` if another element announces it to screen readers. */
export const UnreadDot = ({ label, style }: { label?: string; style?: StyleProp<ViewStyle> }) => (
  <View
    accessibilityLabel={label}
    accessibilityRole={label ? 'image' : undefined}
    style={[getStyles(useCustomTheme()).dot, style]}
  />
);

const SIZE = 10;

const getStyles = themed(({ colors }) => ({
  dot: {
    backgroundColor: colors.primary,
    borderRadius: SIZE / 2,
    height: SIZE,
    pointerEvents: 'none',
    position: 'absolute',
    right: 0,
    top: 0,
    width: SIZE,
  },
}));
