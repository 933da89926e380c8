import { StyleSheet, Switch as PlatformSwitch, type SwitchProps as PlatformSwitchProps } from 'react-native';

import { useCustomTheme } from '../../theme/useCustomTheme';

type SwitchProps = Omit<PlatformSwitchProps, 'onChange'> & { onChange?: (isOn: boolean) => void };

export function Switch({ value, onChange, disabled = false, style, ...rest }: SwitchProps) {
  const { white, primary, gray } = useCustomTheme().colors;
  // Browsers have a separate prop for the thumb of a switch that is on.
  const thumb = { thumbColor: white, activeThumbColor: white };
  return (
    <PlatformSwitch
      disabled={disabled}
      onValueChange={onChange}
      // The track colours don't show that the switch is disabled.
      style={[disabled && styles.disabled, style]}
      value={value}
      {...thumb}
      trackColor={{ false: gray[200], true: primary }}
      {...rest}
    />
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.5 } });
