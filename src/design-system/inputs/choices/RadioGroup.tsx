import type { ReactNode } from 'react';
import { View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { RadioGroupContext } from './RadioGroupContext';
import { RadioItem } from './RadioItem';

type RadioOption<Value> = { value: Value; label: string; key?: string };

type RadioGroupProps<Value> = {
  /** Compared strictly: the string "20" is not the number 20. */
  value?: Value | null;
  onChange?: (value: Value) => void;
  options?: readonly RadioOption<Value>[];
  disabled?: boolean;
  labelStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
  /** Custom items instead of `options`. */
  children?: ReactNode;
};

export function RadioGroup<Value>({ value, onChange, options, children, ...itemProps }: RadioGroupProps<Value>) {
  return (
    <RadioGroupContext value={{ value, onValueChange: onChange }}>
      {options ? (
        options.map((option, index) => (
          <RadioItem
            {...itemProps}
            bottomBorder={index < options.length - 1}
            key={option.key ?? String(option.value)}
            label={option.label}
            value={option.value}
          />
        ))
      ) : (
        <View accessibilityRole="radiogroup">{children}</View>
      )}
    </RadioGroupContext>
  );
}
