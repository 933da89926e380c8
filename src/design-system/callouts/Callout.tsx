import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { globalColorsTokens } from '../theme/colors';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

const { black, blue, error, gray, green, red, rose, success } = globalColorsTokens;

type VariantStyle = { fill?: string; border?: string; ink?: string; icon?: string };

const VARIANTS = {
  default: { fill: gray[100], border: gray[400], ink: gray[700], icon: 'WarningCircle' },
  primary: { fill: rose[50], border: rose[300], ink: rose[800], icon: 'Info' },
  error: { fill: red[50], border: error, ink: red[700], icon: 'Warning' },
  info: { fill: blue[50], border: blue[300], ink: blue[600], icon: 'Info' },
  success: { fill: green[50], border: success, ink: green[800], icon: 'CheckCircle' },
  muted: { fill: gray[50], border: gray[200], ink: gray[500], icon: 'Info' },
  transparent: { fill: 'transparent', border: 'transparent', ink: gray[500], icon: 'Info' },
} satisfies Record<string, VariantStyle>;

export type CalloutProps = Pick<DebouncedPressableProps, 'accessibilityHint' | 'onPress' | 'testID'> & {
  /** Text, which may have bold parts, or a single element. */
  children: ReactNode;
  variant?: keyof typeof VARIANTS;
  /** Replaces the icon of the variant; `null` for none. */
  icon?: string | null;
  iconSize?: number;
  /** At the right end. Not shown if the callout has an `onPress`. */
  primaryAction?: ReactNode;
  fontWeight?: TextProps['weight'];
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
};

export function Callout({
  children,
  variant = 'default',
  icon,
  iconSize = 25,
  onPress,
  primaryAction,
  fontWeight = 'medium',
  style,
  textStyle,
  ...rest
}: CalloutProps) {
  const styles = getStyles(useCustomTheme());
  const variantStyle: VariantStyle = VARIANTS[variant] ?? {};
  const iconName = icon === undefined ? variantStyle.icon : icon;
  const ink = StyleSheet.flatten(textStyle)?.color ?? variantStyle.ink ?? black;
  const isText = typeof children === 'string' || (Array.isArray(children) && children.length > 1);

  return (
    <DebouncedPressable
      accessible={false}
      disabled={!onPress}
      onPress={onPress}
      style={[styles.box, { backgroundColor: variantStyle.fill, borderColor: variantStyle.border }, style]}
      {...rest}
    >
      {!!iconName && <QuorvelIcon accessible={false} color={ink} name={iconName} size={iconSize} />}
      <View
        accessibilityRole={onPress ? 'button' : 'summary'}
        // In browsers the whole box is the button, and `summary` would become a landmark region.
        {...browserProps({ role: onPress ? 'none' : 'note' })}
        accessible
        focusable={false}
        style={styles.content}
      >
        {isText ? (
          <Text color={variantStyle.ink} style={textStyle} variant="bodySmall" weight={fontWeight}>
            {children}
          </Text>
        ) : (
          <View>{children}</View>
        )}
      </View>
      {onPress ? <QuorvelIcon accessible={false} color={ink} name="CaretRight" size={iconSize} /> : primaryAction}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ roundness, spacing }) => ({
  box: {
    alignItems: 'center',
    borderRadius: roundness,
    borderWidth: 2 * spacing.hairline,
    flexDirection: 'row',
    padding: spacing.baseAndAHalf,
    width: '100%',
  },
  content: { flexGrow: 1, flexShrink: 1, marginLeft: spacing.base, marginRight: spacing.baseAndAHalf },
}));
