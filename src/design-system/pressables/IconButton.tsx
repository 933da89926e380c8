import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';

import { getIconButtonSize } from '../icons/iconSizes';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';
import { DebouncedPressable, type DebouncedPressableProps } from './DebouncedPressable';

const HIT_SLOP = 10;
/** On phones, the last button in a row would otherwise take presses at the edge of the one before it. */
const TRAILING_HIT_SLOP = { bottom: HIT_SLOP, left: 0, right: HIT_SLOP, top: HIT_SLOP };

export type IconButtonProps = Pick<
  DebouncedPressableProps,
  | 'accessibilityHint'
  | 'accessibilityLabel'
  | 'accessibilityRole'
  | 'accessibilityState'
  | 'disabled'
  | 'hitSlop'
  | 'onPress'
  | 'opacityEffect'
  | 'pressedStyle'
  | 'ref'
  | 'testID'
> & {
  name: string;
  size?: number;
  color?: string;
  analyticsMeta?: AnalyticsMeta;
  /** Renders the button as a bordered tile. */
  contained?: boolean;
  /** These shift the button outwards, to align the icon instead of the touch target with the content. */
  isLeading?: boolean;
  isTrailing?: boolean;
  isTop?: boolean;
  /** A `padding` in here replaces the space around the icon. */
  style?: StyleProp<ViewStyle>;
};

export function IconButton({
  name,
  size = 26,
  color,
  disabled,
  analyticsMeta,
  contained,
  isLeading,
  isTrailing,
  isTop,
  hitSlop,
  opacityEffect = false,
  pressedStyle,
  style,
  ...rest
}: IconButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  // `edge` includes the padding: phones would cut the icon off if it were set, too, on a button with a border.
  const { padding, ...box } = StyleSheet.flatten(style) ?? {};
  const spacing = typeof padding === 'number' ? padding : theme.spacing.base;
  const edge = getIconButtonSize(size, spacing);

  return (
    <DebouncedPressable
      {...rest}
      disabled={disabled}
      hitSlop={hitSlop || (isTrailing ? TRAILING_HIT_SLOP : HIT_SLOP)}
      meta={analyticsMeta}
      opacityEffect={opacityEffect}
      pressedStyle={pressedStyle ?? (!opacityEffect && styles.pressed)}
      style={[
        styles.square,
        { height: edge, width: edge },
        contained && styles.contained,
        isTrailing && { marginRight: -spacing },
        isLeading && { marginLeft: -spacing },
        isTop && { marginTop: -spacing },
        box,
      ]}
    >
      <QuorvelIcon
        color={disabled ? theme.colors.gray[400] : (color ?? theme.colors.gray[700])}
        name={name}
        size={size}
      />
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, roundness, spacing }) => ({
  square: { alignItems: 'center', borderRadius: roundness, justifyContent: 'center' },
  // Visible on white as well as on pictures.
  pressed: { backgroundColor: `${colors.gray[500]}20` },
  contained: {
    backgroundColor: colors.gray[50],
    borderColor: colors.gray[200],
    borderWidth: spacing.hairline,
  },
}));
