import { MAX_BORDER_RADIUS } from '@/constants/layout';

import { IconButton, type IconButtonProps } from '../pressables/IconButton';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type BadgeButtonProps = Pick<IconButtonProps, 'accessibilityLabel' | 'hitSlop' | 'onPress' | 'size' | 'style'> & {
  icon?: string;
};

/** A small filled button over the lower right corner of its parent. */
export function BadgeButton({ icon = 'Plus', size = 20, style, ...rest }: BadgeButtonProps) {
  const theme = useCustomTheme();
  return (
    <IconButton
      {...rest}
      color={theme.colors.white}
      name={icon}
      opacityEffect
      size={size}
      style={[getStyles(theme).badge, style]}
    />
  );
}

const getStyles = themed(({ colors }) => ({
  badge: {
    backgroundColor: colors.primary,
    borderColor: colors.white,
    borderRadius: MAX_BORDER_RADIUS,
    borderWidth: 3,
    bottom: -8,
    position: 'absolute',
    right: -12,
  },
}));
