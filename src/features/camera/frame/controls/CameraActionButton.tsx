import type { StyleProp, ViewStyle } from 'react-native';

import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type CameraActionButtonProps = {
  disabled?: boolean;
  onPress?: () => void;
  /** Name in the icon font. */
  name: string;
  label: string;
  accessibilityLabel: string;
  style?: StyleProp<ViewStyle>;
};

export function CameraActionButton({ disabled, name, label, style, ...rest }: CameraActionButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  return (
    <DebouncedPressable
      {...rest}
      accessibilityState={{ disabled }}
      disabled={disabled}
      style={({ pressed }) => [styles.button, (pressed || disabled) && styles.faded, style]}
    >
      <QuorvelIcon color={theme.colors.white} name={name} size={32} />
      <Text style={styles.label} variant="bodySmall" weight="medium">
        {label}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  button: { alignItems: 'center', gap: spacing.hairline, justifyContent: 'center', minHeight: 44, minWidth: 64 },
  faded: { opacity: 0.5 },
  label: { color: colors.white, textAlign: 'center' },
}));
