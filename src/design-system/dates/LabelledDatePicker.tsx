import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import { View } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { InputLabel } from '../inputs/InputLabel';
import { DatePicker } from './DatePicker';
import { isInvalidDate, INVALID_DATE } from './dateInput';

type LabelledDatePickerProps<Value> = Omit<
  ComponentProps<typeof DatePicker>,
  'onChange' | 'onInvalidChange' | 'value'
> & {
  label: string;
  /** The field is empty if this isn't a `Date`. */
  value: Value;
  /** Shown while `value` is null or undefined, without becoming the value. */
  suggestedDay?: Date;
  /** Receives `INVALID_DATE`, which the form's validation rejects, while the typed text isn't an allowed date. */
  onChange: (value: Date | Value) => void;
};

export function LabelledDatePicker<Value>({
  label,
  value,
  suggestedDay,
  onChange,
  ...rest
}: LabelledDatePickerProps<Value>) {
  const shown = value ?? suggestedDay;
  const [valueBefore, setValueBefore] = useState(value);

  const mark = (isInvalid: boolean) => {
    if (isInvalid) setValueBefore(value);
    onChange(isInvalid ? INVALID_DATE : valueBefore);
  };

  // Otherwise the form would stay invalid because of a field that is unmounted.
  const revert = useEffectEvent(() => {
    if (isInvalidDate(value)) mark(false);
  });
  useEffect(() => () => revert(), []);

  return (
    // All date fields have the same labels inside: the group distinguishes them.
    <View {...browserProps({ role: 'group', 'aria-label': label })}>
      <InputLabel>{label}</InputLabel>
      <DatePicker
        {...rest}
        accessibilityHint={label}
        onChange={onChange}
        onInvalidChange={mark}
        value={shown instanceof Date ? shown : undefined}
      />
    </View>
  );
}
