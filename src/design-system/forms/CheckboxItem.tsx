import { StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';

import { DebouncedPressable, type DebouncedPressableProps } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { Spacing } from '../theme/spacing';
import { useCustomTheme } from '../theme/useCustomTheme';
import { CheckboxMark } from './CheckboxMark';

type CheckboxItemProps = Pick<DebouncedPressableProps, 'onPress'> & {
  label: string;
  checked?: boolean;
  disabled?: boolean;
  labelWeight?: TextProps['weight'];
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export function CheckboxItem({
  label,
  onPress,
  checked = false,
  disabled = false,
  labelWeight = 'medium',
  labelStyle,
  style,
  testID = 'checkbox-item',
}: CheckboxItemProps) {
  const { colors } = useCustomTheme();
  return (
    <DebouncedPressable
      accessibilityLabel={label}
      accessibilityRole="checkbox"
      accessibilityState={{ checked, disabled }}
      disabled={disabled}
      onPress={onPress}
      opacityEffect={false}
      style={[styles.row, style]}
      testID={testID}
    >
      <Text
        color={disabled ? colors.onSurfaceDisabled : undefined}
        style={[styles.label, labelStyle]}
        testID={`${testID}-label`}
        weight={labelWeight}
      >
        {label}
      </Text>
      <CheckboxMark checked={checked} disabled={disabled} />
    </DebouncedPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: Spacing.base,
    justifyContent: 'space-between',
    minHeight: MIN_TOUCH_TARGET,
    paddingVertical: Spacing.base,
  },
  label: { flexShrink: 1 },
});
