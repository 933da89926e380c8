import { Switch as PlatformSwitch, type SwitchProps as PlatformSwitchProps } from 'react-native';

import { useCustomTheme } from '../theme/useCustomTheme';

type SwitchProps = Omit<PlatformSwitchProps, 'onChange'> & { onChange?: (isOn: boolean) => void };

export function Switch({ value, onChange, disabled = false, ...rest }: SwitchProps) {
  const { white, primary, gray } = useCustomTheme().colors;
  // Browsers colour the thumb of a switch that is on by a property of its own.
  const thumb = { thumbColor: white, activeThumbColor: white };
  return (
    <PlatformSwitch
      disabled={disabled}
      onValueChange={onChange}
      value={value}
      {...thumb}
      trackColor={{ false: gray[200], true: primary }}
      {...rest}
    />
  );
}
