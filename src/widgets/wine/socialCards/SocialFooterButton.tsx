import { ActivityIndicator } from '@/design-system/buttons/ActivityIndicator';
import { QuorvelIcon } from '@/design-system/icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

type SocialFooterButtonProps = Pick<DebouncedPressableProps, 'accessibilityHint' | 'onPress' | 'testID'> & {
  label?: string;
  icon?: string;
  iconColor?: string;
  /** Of the label */
  color?: string;
  selected?: boolean;
  disabled?: boolean;
  isLoading?: boolean;
};

export function SocialFooterButton({
  label,
  icon,
  iconColor,
  color,
  selected,
  disabled = false,
  isLoading = false,
  ...rest
}: SocialFooterButtonProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  return (
    <DebouncedPressable
      {...rest}
      accessibilityState={{ busy: isLoading, disabled, selected }}
      disabled={disabled || isLoading}
      hitSlop={8}
      style={styles.button}
    >
      {isLoading ? (
        <ActivityIndicator size={16} />
      ) : (
        <>
          {icon && <QuorvelIcon accessible={false} color={iconColor ?? colors.khaki[600]} name={icon} size={16} />}
          <Text color={color ?? colors.gray[500]} variant="bodySmall">
            {label}
          </Text>
        </>
      )}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  button: { alignItems: 'center', flexDirection: 'row', gap: spacing.smaller, paddingVertical: spacing.smaller },
}));
