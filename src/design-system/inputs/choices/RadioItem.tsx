import { use } from 'react';
import type { GestureResponderEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { Divider } from 'react-native-paper';

import { QuorvelIcon } from '../../icons/QuorvelIcon';
import { DebouncedPressable } from '../../pressables/DebouncedPressable';
import { Text } from '../../text/Text';
import { themed } from '../../theme/themed';
import { useCustomTheme } from '../../theme/useCustomTheme';
import { FlexRow } from '../../scaffolding/FlexRow';
import { RadioGroupContext } from './RadioGroupContext';

type RadioItemProps = {
  label: string;
  value: unknown;
  /** Ignored in a group that has a value. */
  status?: 'checked' | 'unchecked';
  /** Ignored in a group. */
  onPress?: (event: GestureResponderEvent) => void;
  disabled?: boolean;
  icon?: string;
  bottomBorder?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function RadioItem({
  label,
  value,
  status,
  onPress,
  disabled = false,
  icon,
  bottomBorder = false,
  labelStyle,
  style,
  testID = 'radio-item',
}: RadioItemProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const group = use(RadioGroupContext);
  const hasGroupValue = group?.value !== undefined && group.value !== null;
  const isChecked = hasGroupValue ? group.value === value : status === 'checked';

  const { gray, onSurfaceDisabled, primary } = theme.colors;

  const press = (event: GestureResponderEvent) => {
    if (onPress && group?.onValueChange) {
      console.warn('onPress in the scope of RadioButtonGroup will not be executed, use onValueChange instead');
    }
    if (group) group.onValueChange?.(value as never);
    else onPress?.(event);
  };

  return (
    <>
      <DebouncedPressable
        accessibilityLabel={label}
        accessibilityRole="radio"
        accessibilityState={{ checked: isChecked, disabled }}
        disabled={disabled}
        onPress={press}
        opacityEffect={false}
        pressedStyle={styles.pressed}
        style={[styles.row, style, styles.white]}
        testID={testID}
      >
        <FlexRow style={styles.text}>
          {icon && (
            <QuorvelIcon color={disabled ? onSurfaceDisabled : gray[800]} name={icon} size={16} style={styles.icon} />
          )}
          <Text
            color={disabled ? onSurfaceDisabled : undefined}
            style={[styles.label, labelStyle]}
            testID={`${testID}-label`}
            weight={isChecked ? 'bold' : 'medium'}
          >
            {label}
          </Text>
        </FlexRow>
        {isChecked && <QuorvelIcon color={disabled ? onSurfaceDisabled : primary} name="Check" size={22} />}
      </DebouncedPressable>
      {bottomBorder && <Divider />}
    </>
  );
}

const getStyles = themed(({ colors, spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 48,
    paddingHorizontal: 0,
    paddingVertical: spacing.smaller,
  },
  white: { backgroundColor: colors.white },
  pressed: { backgroundColor: colors.gray[200] },
  text: { flexShrink: 1 },
  icon: { marginRight: spacing.small },
  label: { flexShrink: 1 },
}));
