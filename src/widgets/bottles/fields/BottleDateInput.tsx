import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { LabelledDatePicker } from '@/design-system/dates/LabelledDatePicker';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';

import { messages } from '../form/messages';

type BottleDateInputProps = Omit<ComponentProps<typeof LabelledDatePicker>, 'placeholder' | 'value'> & {
  /** "Multiple" where the bottles of the form differ. */
  value: FormDate;
};

export function BottleDateInput({ value, ...rest }: BottleDateInputProps) {
  const { formatMessage } = useIntl();
  const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  return (
    <LabelledDatePicker
      {...rest}
      placeholder={isMixed ? formatMessage(messages.multiple) : undefined}
      value={value instanceof Date ? value : undefined}
    />
  );
}
