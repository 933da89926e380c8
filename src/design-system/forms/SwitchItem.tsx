import { StyleSheet } from 'react-native';

import { InertControl } from '@/platform/browser/inertControl';
import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';

import { Switch } from '../inputs/choices/Switch';
import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { Text, type TextProps } from '../text/Text';
import { Spacing } from '../theme/spacing';

type SwitchItemProps = Pick<TextProps, 'color' | 'variant'> & {
  label: string;
  value: boolean;
  disabled?: boolean;
  onToggle: () => void;
};

export function SwitchItem({ label, value, disabled, onToggle, ...textProps }: SwitchItemProps) {
  return (
    <DebouncedPressable
      accessibilityLabel={label}
      accessibilityRole="switch"
      accessibilityState={{ checked: value, disabled }}
      disabled={disabled}
      onPress={onToggle}
      style={styles.row}
    >
      <InertControl>
        <Switch disabled={disabled} onChange={onToggle} value={value} />
      </InertControl>
      <Text {...textProps}>{label}</Text>
    </DebouncedPressable>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    gap: Spacing.base,
    minHeight: MIN_TOUCH_TARGET,
  },
});
