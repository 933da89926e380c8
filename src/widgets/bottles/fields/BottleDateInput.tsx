import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { DatePicker } from '@/design-system/dates/DatePicker';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { browserProps } from '@/platform/browserProps';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';

import { messages } from '../form/messages';

type BottleDateInputProps = Omit<ComponentProps<typeof DatePicker>, 'placeholder' | 'value'> & {
  label: string;
  /** "Multiple" where the bottles of the form differ. */
  value: FormDate;
};

export function BottleDateInput({ label, value, ...rest }: BottleDateInputProps) {
  const { formatMessage } = useIntl();
  const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  return (
    // The parts of all dates are called alike: the group tells them apart.
    <View {...browserProps({ role: 'group', 'aria-label': label })}>
      <InputLabel>{label}</InputLabel>
      <DatePicker
        {...rest}
        placeholder={isMixed ? formatMessage(messages.multiple) : undefined}
        value={value instanceof Date ? value : undefined}
      />
    </View>
  );
}
