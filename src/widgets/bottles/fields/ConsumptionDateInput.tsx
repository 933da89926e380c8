import type { ComponentProps } from 'react';
import { useIntl } from 'react-intl';

import { convertDateToStringWithoutTime, getWeekFromToday } from '@/localisation/dates';

import { messages } from '../form/messages';
import { BottleDateInput } from './BottleDateInput';

type ConsumptionDateInputProps = Omit<ComponentProps<typeof BottleDateInput>, 'limitText' | 'maxDate'>;

/** Members may enter a consumption up to a week in advance. */
export function ConsumptionDateInput(props: ConsumptionDateInputProps) {
  const { formatMessage } = useIntl();
  return (
    <BottleDateInput
      {...props}
      limitText={formatMessage(messages.consumptionTooLate)}
      maxDate={convertDateToStringWithoutTime(getWeekFromToday())}
    />
  );
}
