import type { StyleProp, ViewStyle } from 'react-native';

import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type BubbleResponseProps = {
  title: string;
  color?: string;
  disabled?: boolean;
  /** Without it the bubble is plain text. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** Chat bubble: the member's own message, or a button such as a suggested answer. */
export function BubbleResponse({ title, color, disabled, onPress, style }: BubbleResponseProps) {
  const theme = useCustomTheme();
  return (
    <DebouncedPressable
      accessibilityRole={onPress ? 'button' : 'text'}
      disabled={disabled}
      onPress={onPress}
      style={[getStyles(theme).bubble, style]}
    >
      <Text color={color ?? theme.colors.rose[800]} variant="button">
        {title}
      </Text>
    </DebouncedPressable>
  );
}

const HEIGHT = 44;

const getStyles = themed(({ colors, spacing }) => ({
  bubble: {
    alignSelf: 'flex-start',
    backgroundColor: colors.rose[50],
    borderColor: colors.rose[200],
    // Fully round with one line only: larger corners would cut into longer texts.
    borderRadius: HEIGHT / 2,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: HEIGHT,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.base,
  },
}));
