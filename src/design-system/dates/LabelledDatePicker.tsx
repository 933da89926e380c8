import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import { View } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { InputLabel } from '../inputs/InputLabel';
import { DatePicker } from './DatePicker';
import { isMistypedDate, MISTYPED_DATE } from './typedDay';

type LabelledDatePickerProps<Value> = Omit<ComponentProps<typeof DatePicker>, 'onChange' | 'onMistype' | 'value'> & {
  label: string;
  /** The field is empty if this isn't a `Date`. */
  value: Value;
  /** Shown while `value` is null or undefined, without becoming the value. */
  suggestedDay?: Date;
  /** Receives `MISTYPED_DATE`, which the form's validation rejects, while the typed text isn't an allowed date. */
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

  const mark = (isMistyped: boolean) => {
    if (isMistyped) setValueBefore(value);
    onChange(isMistyped ? MISTYPED_DATE : valueBefore);
  };

  // Otherwise the form would stay invalid because of a field that is unmounted.
  const revert = useEffectEvent(() => {
    if (isMistypedDate(value)) mark(false);
  });
  useEffect(() => () => revert(), []);

  return (
    // All date fields have the same labels inside: the group distinguishes them.
    <View {...browserProps({ role: 'group', 'aria-label': label })}>
      <InputLabel>{label}</InputLabel>
      <DatePicker {...rest} onChange={onChange} onMistype={mark} value={shown instanceof Date ? shown : undefined} />
    </View>
  );
}
