import type { ComponentProps } from 'react';
import { View } from 'react-native';

import { browserProps } from '@/platform/browser/browserProps';

import { InputLabel } from '../inputs/InputLabel';
import { DatePicker } from './DatePicker';

type LabelledDatePickerProps = ComponentProps<typeof DatePicker> & { label: string };

export function LabelledDatePicker({ label, ...rest }: LabelledDatePickerProps) {
  return (
    // The parts of all dates are called alike: the group tells them apart.
    <View {...browserProps({ role: 'group', 'aria-label': label })}>
      <InputLabel>{label}</InputLabel>
      <DatePicker {...rest} />
    </View>
  );
}
