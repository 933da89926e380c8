import type { StyleProp, ViewStyle } from 'react-native';

import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type BubbleResponseProps = {
  title: string;
  /** Of the text. */
  color?: string;
  disabled?: boolean;
  /** Without it the bubble is a text like any other. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
};

/** What the member says to the assistant, or can say. */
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
    // Long texts keep clear of the round ends.
    borderRadius: HEIGHT / 2,
    borderWidth: spacing.hairline,
    justifyContent: 'center',
    maxWidth: '100%',
    minHeight: HEIGHT,
    paddingHorizontal: spacing.large,
    paddingVertical: spacing.base,
  },
}));
