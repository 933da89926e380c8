import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { LabelledDatePicker } from '@/design-system/dates/LabelledDatePicker';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';

import { messages } from '../form/messages';

/** The value is "Multiple" if the form's bottles differ. */
type BottleDateInputProps = Omit<ComponentProps<typeof LabelledDatePicker<FormDate>>, 'placeholder'>;

export function BottleDateInput(props: BottleDateInputProps) {
  const { formatMessage } = useIntl();
  const isMixed = props.value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  return (
    <LabelledDatePicker<FormDate> {...props} placeholder={isMixed ? formatMessage(messages.multiple) : undefined} />
  );
}
