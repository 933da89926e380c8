import { DebouncedPressable } from '../pressables/DebouncedPressable';
import { CheckboxMark } from './CheckboxMark';

export type CheckboxProps = {
  checked?: boolean;
  onChange?: (checked: boolean) => void;
  disabled?: boolean;
  size?: number;
  accessibilityLabel?: string;
  accessibilityHint?: string;
  testID?: string;
};

export const Checkbox = ({ checked = false, onChange, disabled = false, size, ...rest }: CheckboxProps) => (
  <DebouncedPressable
    {...rest}
    accessibilityRole="checkbox"
    accessibilityState={{ checked, disabled }}
    disabled={disabled}
    onPress={() => onChange?.(!checked)}
    opacityEffect={false}
  >
    <CheckboxMark checked={checked} disabled={disabled} size={size} />
  </DebouncedPressable>
);
