import { View } from 'react-native';

import { Switch } from '@/design-system/inputs/choices/Switch';
import { DebouncedPressable } from '@/design-system/pressables/DebouncedPressable';
import { Text } from '@/design-system/text/Text';
import { themed } from '@/design-system/theme/themed';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { InertControl } from '@/platform/browser/inertControl';
import { MIN_TOUCH_TARGET } from '@/platform/elements/pressable/touchTarget';

type SwitchRowProps = {
  label: string;
  value: boolean;
  onChange: (isOn: boolean) => void;
  disabled?: boolean;
};

/** A switch whose whole row can be pressed. */
export function SwitchRow({ label, value, onChange, disabled = false }: SwitchRowProps) {
  const theme = useCustomTheme();
  const styles = getStyles(theme);
  const toggle = () => onChange(!value);
  return (
    <DebouncedPressable
      accessibilityLabel={label}
      accessibilityRole="switch"
      accessibilityState={{ checked: value, disabled }}
      disabled={disabled}
      onPress={toggle}
      opacityEffect={false}
      style={styles.row}
    >
      <View style={styles.label}>
        <Text color={disabled ? theme.colors.onSurfaceDisabled : undefined}>{label}</Text>
      </View>
      <InertControl>
        <Switch disabled={disabled} onChange={toggle} value={value} />
      </InertControl>
    </DebouncedPressable>
  );
}

const getStyles = themed(({ spacing }) => ({
  row: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: spacing.large,
    minHeight: MIN_TOUCH_TARGET,
    paddingVertical: spacing.smaller,
  },
  label: { flex: 1 },
}));
