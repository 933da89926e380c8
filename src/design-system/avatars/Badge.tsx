import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewProps } from 'react-native';

import { QuorvelIcon } from '../icons/QuorvelIcon';
import { Text } from '../text/Text';
import type { AppTheme } from '../theme/LightTheme';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type BadgeVariant = 'primary' | 'secondary' | 'disabled';

type BadgeProps = ViewProps & {
  children?: ReactNode;
  icon?: { name?: string; side?: 'left' | 'right' };
  variant?: BadgeVariant;
  disabled?: boolean;
  withShadow?: boolean;
  /** Of the icon */
  size?: number;
  textStyle?: StyleProp<TextStyle>;
};

const getColors = ({ colors }: AppTheme, variant: BadgeVariant) =>
  ({
    primary: { color: colors.primary, backgroundColor: colors.rose[50] },
    secondary: { color: colors.gray[800], backgroundColor: colors.gray[100] },
    disabled: { color: colors.gray[400], backgroundColor: colors.gray[100] },
  })[variant];

const isText = (content: ReactNode): content is string | number =>
  typeof content === 'string' || typeof content === 'number';

export function Badge({
  children,
  icon,
  variant = 'primary',
  disabled,
  withShadow,
  size = 16,
  style,
  textStyle,
  ...rest
}: BadgeProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { color, backgroundColor } = getColors(theme, disabled && variant === 'primary' ? 'disabled' : variant);

  const isEmpty = children === undefined || children === null || children === '';
  const number = !isEmpty && isText(children) ? Number(children) : NaN;
  const isNumeric = number >= 0;
  const isIconRight = icon?.side === 'right';
  const iconElement = icon?.name ? <QuorvelIcon color={color} name={icon.name} size={size} /> : null;

  return (
    <View
      {...rest}
      style={[
        styles.box,
        { backgroundColor },
        isNumeric && styles.numeric,
        isNumeric && number < 10 && styles.oneDigit,
        isEmpty && styles.iconOnly,
        withShadow && styles.shadow,
        style,
      ]}
    >
      {!isIconRight && iconElement}
      {!isEmpty && isText(children) ? (
        <Text
          color={color}
          style={[iconElement && (isIconRight ? styles.textBeforeIcon : styles.textAfterIcon), textStyle]}
          variant="bodySmall"
          weight={number ? 'semibold' : 'regular'}
        >
          {children}
        </Text>
      ) : (
        children
      )}
      {isIconRight && iconElement}
    </View>
  );
}

const getStyles = themed(({ roundness }) => ({
  box: {
    alignItems: 'center',
    borderRadius: roundness / 2,
    flexDirection: 'row',
    justifyContent: 'center',
    paddingHorizontal: 4,
    paddingVertical: 2,
  },
  numeric: { borderRadius: roundness, paddingVertical: 3 },
  oneDigit: { width: 22 },
  iconOnly: { paddingHorizontal: 2, width: 24 },
  shadow: {
    elevation: 3,
    shadowColor: '#00000014',
    shadowOffset: { height: 1, width: 0 },
    shadowOpacity: 1,
    shadowRadius: 3,
  },
  textBeforeIcon: { marginRight: 4 },
  textAfterIcon: { marginLeft: 4 },
}));
