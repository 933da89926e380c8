import { View, type StyleProp, type TextStyle } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { QuorvelIcon, type QuorvelIconProps } from '../icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

export type StackedButtonProps = Omit<DebouncedPressableProps, 'children' | 'style'> & {
  label: string;
  icon: string;
  size?: number;
  isLoading?: boolean;
  iconProps?: Partial<QuorvelIconProps>;
  labelStyle?: StyleProp<TextStyle>;
  style?: DebouncedPressableProps['pressedStyle'];
};

export function StackedButton({
  label,
  icon,
  size = 20,
  isLoading = false,
  iconProps,
  labelStyle,
  style,
  ...rest
}: StackedButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <DebouncedPressable {...rest} style={[styles.button, style]}>
      <View style={styles.content}>
        {isLoading ? (
          <ActivityIndicator size={20} />
        ) : (
          <QuorvelIcon color={theme.colors.gray[900]} name={icon} size={size} {...iconProps} />
        )}
        <Text color={theme.colors.gray[900]} style={[styles.label, labelStyle]} variant="bodySmall" weight="semibold">
          {label}
        </Text>
      </View>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  button: {
    backgroundColor: colors.surface,
    borderColor: colors.gray[200],
    borderRadius: roundness,
    borderWidth: spacing.hairline,
    flex: 1,
  },
  content: {
    alignItems: 'center',
    gap: spacing.smaller,
    justifyContent: 'center',
    minWidth: 120,
    paddingVertical: spacing.baseAndAHalf,
  },
  label: { textAlign: 'center' },
}));
