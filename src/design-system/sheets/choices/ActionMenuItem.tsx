import { StyleSheet } from 'react-native';

import { QuorvelIcon } from '../../icons/QuorvelIcon';
import { DebouncedPressable } from '../../pressables/DebouncedPressable';
import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import type { ActionMenuItemProps } from './SelectSheetRequest';

export function ActionMenuItem({
  label,
  icon,
  onPress,
  isDestructive = false,
  color,
  iconColor,
  testID,
  style,
}: ActionMenuItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const { gray, red } = theme.colors;
  const warning = isDestructive ? red[700] : undefined;
  return (
    <DebouncedPressable onPress={onPress} opacityEffect={false} style={[styles.row, style]} testID={testID}>
      {icon && <QuorvelIcon accessible={false} color={iconColor ?? warning ?? gray[900]} name={icon} size={24} />}
      <Text color={color ?? warning} style={styles.label} testID={testID && `${testID}-label`}>
        {label}
      </Text>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    borderBottomColor: colors.outlineVariant,
    borderBottomWidth: StyleSheet.hairlineWidth,
    flexDirection: 'row',
    gap: spacing.baseAndAHalf,
    paddingVertical: 20,
  },
  label: { flex: 1 },
}));
