import type { StyleProp, ViewStyle } from 'react-native';

import { Button } from '../buttons/Button';
import { IconButton, type IconButtonProps } from '../pressables/IconButton';
import { useCustomTheme } from '../theme/useCustomTheme';

type ScreenHeaderActionProps = Pick<IconButtonProps, 'accessibilityHint' | 'onPress' | 'isTrailing'> & {
  style?: StyleProp<ViewStyle>;
} & (
    | ({ variant: 'icon'; icon: string; label?: never } & Pick<IconButtonProps, 'accessibilityLabel' | 'testID'>)
    | { variant?: 'text'; label: string }
  );

export function ScreenHeaderAction({
  accessibilityHint,
  isTrailing,
  onPress,
  style,
  ...action
}: ScreenHeaderActionProps) {
  const { colors, spacing } = useCustomTheme();

  if (action.variant === 'icon') {
    return (
      <IconButton
        accessibilityHint={accessibilityHint}
        accessibilityLabel={action.accessibilityLabel}
        color={colors.black}
        isTrailing={isTrailing}
        name={action.icon}
        onPress={onPress}
        size={24}
        style={style}
        testID={action.testID}
      />
    );
  }
  return (
    <Button
      accessibilityHint={accessibilityHint}
      label={action.label}
      mode="text"
      onPress={onPress}
      size="sm"
      style={[isTrailing && { marginRight: -spacing.large }, style]}
    />
  );
}
