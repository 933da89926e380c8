import { use, useCallback, type ReactNode, type Ref } from 'react';
import { View, type GestureResponderEvent, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { DEBOUNCE_OPTIONS, DEBOUNCE_TIME_MS } from '@/constants/interaction';
import { getIsTabletDevice } from '@/platform/deviceType';

import { AreButtonsDisabled } from '../forms/disabledButtons';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { MAX_FONT_SCALE } from '../text/layout';
import { Text } from '../text/Text';
import { useTitleLines } from '../text/useTitleLines';
import { themed } from '../theme/themed';
import { fontConfig } from '../theme/typography';
import { useCustomTheme } from '../theme/useCustomTheme';
import { ActivityIndicator } from './ActivityIndicator';
import { getButtonColors, type ButtonMode, type ButtonVariant } from './getButtonColors';

const MEASURES = {
  sm: { font: 'buttonSmall', margin: { phone: 8, tablet: 10 }, icon: 16 },
  md: { font: 'button', margin: { phone: 12, tablet: 14 }, icon: 18 },
  lg: { font: 'button', margin: { phone: 14, tablet: 18 }, icon: 18 },
} as const;

export type ButtonProps = {
  ref?: Ref<View>;
  mode?: ButtonMode;
  variant?: ButtonVariant;
  size?: keyof typeof MEASURES;
  label?: string;
  /** Overrides `label`. */
  children?: ReactNode;
  onPress?: (event: GestureResponderEvent) => void;
  /** Shows a spinner instead of icon and label. */
  loading?: boolean;
  disabled?: boolean;
  icon?: string;
  iconSize?: number;
  iconPosition?: 'left' | 'right';
  fullwidth?: boolean;
  textColor?: string;
  buttonColor?: string;
  rippleColor?: string;
  uppercase?: boolean;
  compact?: boolean;
  maxFontSizeMultiplier?: number;
  labelStyle?: StyleProp<TextStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  hitSlop?: number;
  testID?: string;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

export function Button({
  ref,
  mode = 'contained',
  variant = mode === 'outlined' ? 'secondary' : 'primary',
  size = 'lg',
  label = '',
  children = label,
  onPress,
  loading = false,
  disabled: disabledProp = false,
  icon,
  iconSize = MEASURES[size].icon,
  iconPosition = 'left',
  fullwidth = false,
  textColor,
  buttonColor,
  rippleColor = 'transparent',
  uppercase = false,
  compact = false,
  maxFontSizeMultiplier = MAX_FONT_SCALE,
  labelStyle,
  contentStyle,
  style,
  hitSlop,
  testID = 'button',
  accessibilityLabel,
  accessibilityHint,
}: ButtonProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const labelLines = useTitleLines();
  const { font, margin } = MEASURES[size];
  const isIconLeft = iconPosition === 'left';
  const disabled = use(AreButtonsDisabled) || disabledProp;

  const getColors = (pressed: boolean) => {
    const colors = getButtonColors(theme, { mode, variant, pressed, disabled });
    return {
      border: colors.border,
      fill: disabled ? colors.fill : (buttonColor ?? colors.fill),
      label: textColor ?? colors.label,
    };
  };
  const idle = getColors(false);
  const active = getColors(true);
  const isSameWhenPressed = idle.fill === active.fill && idle.label === active.label;

  // A new function resets the debounce: a form can be submitted again as soon as it stops loading.
  const press = useCallback(
    (event: GestureResponderEvent) => {
      if (!loading && !disabled) onPress?.(event);
    },
    [disabled, loading, onPress],
  );

  const getContainerStyle = ({ pressed }: { pressed: boolean }) => {
    const { fill, border } = pressed ? active : idle;
    return [
      styles.container,
      !compact && styles.roomy,
      { backgroundColor: fill },
      pressed && isSameWhenPressed && styles.faded,
      mode === 'outlined' && [styles.border, { borderColor: border }],
      fullwidth && styles.fullwidth,
      style,
      mode === 'contained' && border && [styles.border, { borderColor: border }],
    ];
  };

  const renderContent = ({ pressed }: { pressed: boolean }) => {
    const color = (pressed ? active : idle).label;
    const iconStyle = isIconLeft ? styles.iconLeft : styles.iconRight;
    return (
      <View style={[styles.content, !isIconLeft && styles.reversed, contentStyle]}>
        {loading && <ActivityIndicator color={color} size={iconSize} style={iconStyle} />}
        {icon && !loading && (
          <View style={iconStyle}>
            <QuorvelIcon color={color} name={icon} size={iconSize} />
          </View>
        )}
        <Text
          color={color}
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          numberOfLines={labelLines}
          style={[
            styles.label,
            { marginVertical: getIsTabletDevice() ? margin.tablet : margin.phone },
            icon && !loading && (isIconLeft ? styles.labelAfterIcon : styles.labelBeforeIcon),
            uppercase && styles.uppercase,
            labelStyle,
          ]}
          variant={font}
        >
          {loading ? '' : children}
        </Text>
      </View>
    );
  };

  return (
    <DebouncedPressable
      accessibilityHint={accessibilityHint}
      // While loading, the label isn't shown, but screen readers still need it.
      accessibilityLabel={accessibilityLabel ?? (loading && typeof children === 'string' ? children : undefined)}
      accessibilityState={{ busy: loading, disabled }}
      android_ripple={{ color: rippleColor }}
      debounceOptions={DEBOUNCE_OPTIONS}
      debounceTimeMs={DEBOUNCE_TIME_MS}
      disabled={disabled}
      hitSlop={hitSlop}
      onPress={press}
      ref={ref}
      style={getContainerStyle}
      testID={testID}
    >
      {renderContent}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ roundness, spacing }) => ({
  // Separates the browser's focus ring from the fill.
  container: { borderRadius: roundness, justifyContent: 'center', outlineOffset: 2 },
  faded: { opacity: 0.5 },
  roomy: { minWidth: 64 },
  border: { borderWidth: spacing.hairline },
  fullwidth: { width: '100%' },
  content: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center' },
  reversed: { flexDirection: 'row-reverse' },
  // The icon is in the margin of the label.
  iconLeft: { marginLeft: 16, marginRight: -16 },
  iconRight: { marginLeft: -16, marginRight: 16 },
  label: {
    flexShrink: 1,
    lineHeight: fontConfig.button.lineHeight,
    marginHorizontal: 16,
    // Keeps the height while loading, when the label is empty.
    minHeight: fontConfig.button.lineHeight,
    textAlign: 'center',
  },
  labelAfterIcon: { marginLeft: 14, marginRight: 16, paddingLeft: 8 },
  labelBeforeIcon: { marginLeft: 16, marginRight: 14, paddingRight: 8 },
  uppercase: { textTransform: 'uppercase' },
}));
