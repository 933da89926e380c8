import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';
import { View } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { InputLabel } from '../inputs/InputLabel';
import { DatePicker } from './DatePicker';
import { isMistypedDate, MISTYPED_DATE } from './typedDay';

type LabelledDatePickerProps<Value> = Omit<ComponentProps<typeof DatePicker>, 'onChange' | 'onMistype' | 'value'> & {
  label: string;
  /** The field is empty where it is no date. */
  value: Value;
  /** Stands in the field of a missing date, without becoming its value. */
  suggestedDay?: Date;
  /** Receives `MISTYPED_DATE`, which the form's rules refuse, while the typed text is no date that can be taken. */
  onChange: (value: Date | Value) => void;
};

/** A date of a form. */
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
    // The parts of all dates are called alike: the group tells them apart.
    <View {...browserProps({ role: 'group', 'aria-label': label })}>
      <InputLabel>{label}</InputLabel>
      <DatePicker {...rest} onChange={onChange} onMistype={mark} value={shown instanceof Date ? shown : undefined} />
    </View>
  );
}
