import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

import { ActivityIndicator } from '../buttons/ActivityIndicator';
import { QuorvelIcon } from '../icons/QuorvelIcon';
import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text } from '../text/Text';
import { themed } from '../theme/themed';
import { useCustomTheme } from '../theme/useCustomTheme';

type LinkListItemProps = Pick<DebouncedPressableProps, 'onPress' | 'testID'> & {
  label: ReactNode;
  description?: string;
  /** Text at the right end; 0 is shown too. */
  right?: string | number | boolean | null;
  loading?: boolean;
  leftIcon?: ReactNode;
  /** Replaces the caret. */
  rightIcon?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

export function LinkListItem({
  label,
  description,
  onPress,
  right,
  loading = false,
  leftIcon,
  rightIcon,
  style,
  testID,
}: LinkListItemProps) {
  const theme = useCustomTheme();
  const { colors } = theme;
  const styles = getStyles(theme);
  const hasRight = right !== undefined && right !== null;
  const hasIcon = !!rightIcon || !!onPress;
  return (
    <DebouncedPressable
      disabled={!onPress}
      onPress={onPress}
      opacityEffect={false}
      style={[styles.row, style]}
      testID={testID}
    >
      {leftIcon}
      <View style={[styles.texts, !!leftIcon && styles.afterIcon]}>
        <Text color={colors.gray[800]}>{label}</Text>
        {!!description && (
          <Text color={colors.gray[500]} numberOfLines={1}>
            {description}
          </Text>
        )}
      </View>
      {hasRight && (
        <View style={hasIcon && styles.beforeIcon}>
          {loading ? <ActivityIndicator size={16} /> : <Text color={colors.gray[800]}>{String(right)}</Text>}
        </View>
      )}
      {rightIcon || (onPress && <QuorvelIcon name="CaretRight" size={18} />)}
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    backgroundColor: colors.white,
    flexDirection: 'row',
    paddingVertical: spacing.baseAndAHalf,
    width: '100%',
  },
  texts: { flex: 1, marginRight: spacing.base },
  afterIcon: { marginLeft: spacing.small },
  beforeIcon: { marginRight: 10 },
}));
