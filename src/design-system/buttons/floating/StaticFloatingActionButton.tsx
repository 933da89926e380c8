import { FLOATING_ACTION_BUTTON_MARGIN, FLOATING_ACTION_BUTTON_SIZE, MAX_BORDER_RADIUS } from '@/constants/layout';
import { useTabBarVisibility } from '@/navigation/tabBar/TabBarVisibility';
import { useReduceMotion } from '@/platform/reduceMotion';

import { IconButton, type IconButtonProps } from '../../pressables/IconButton';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { getFloatingColors, type FloatingButtonVariant } from './floatingColors';

type StaticFloatingActionButtonProps = Pick<IconButtonProps, 'accessibilityLabel' | 'onPress' | 'style'> & {
  name?: string;
  variant?: FloatingButtonVariant;
};

/** A round button over the lower right corner of its container, above the tab bar. */
export function StaticFloatingActionButton({
  name = 'SparkleFill',
  variant = 'primary',
  accessibilityLabel = 'wine insights',
  onPress,
  style,
}: StaticFloatingActionButtonProps) {
  const theme = useCustomTheme();
  const { fill, color } = getFloatingColors(theme, variant);
  const { height } = useTabBarVisibility();
  // With reduced motion the tab bar doesn't float: the container ends above it.
  const isBarFloating = !useReduceMotion();
  const bottom = FLOATING_ACTION_BUTTON_MARGIN + (isBarFloating ? height + theme.spacing.hairline : 0);
  return (
    <IconButton
      accessibilityLabel={accessibilityLabel}
      color={color}
      name={name}
      onPress={onPress}
      opacityEffect
      style={[getStyles(theme).button, { backgroundColor: fill, bottom }, style]}
    />
  );
}

const getStyles = themed(() => ({
  button: {
    borderRadius: MAX_BORDER_RADIUS,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.16)',
    height: FLOATING_ACTION_BUTTON_SIZE,
    position: 'absolute',
    right: FLOATING_ACTION_BUTTON_MARGIN,
    width: FLOATING_ACTION_BUTTON_SIZE,
  },
}));
