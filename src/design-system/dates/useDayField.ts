import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { convertDateToStringWithoutTime, formatDateWithRelative } from '@/localisation/dates';

import { addSlashes, isAllowedDay, isInvalidDate, parseDateInput } from './dateInput';
import { useLocaleDates } from './useLocaleDates';
import { useToday } from './useToday';

type DayField = {
  value: Date | null | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onChange: (date: Date) => void;
  onInvalidChange?: (isInvalid: boolean) => void;
  onBlur?: () => void;
};

function useDayText(day: string | undefined) {
  'use no memo'; // The compiler would keep "Today" past midnight.
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  useToday();
  return day ? formatDateWithRelative(new Date(day), formatMessage, formatLocaleDate) : '';
}

/** State of the date field. Days are "yyyy-MM-dd" strings, dates are midnight UTC of their day. */
export function useDayField({ value, firstDay, lastDay, onChange, onInvalidChange, onBlur }: DayField) {
  const { dateFormat } = useLocaleDates();
  const valueDay = convertDateToStringWithoutTime(value) || undefined;
  const valueText = useDayText(valueDay);
  const isInvalid = isInvalidDate(value);
  const [isFocused, setIsFocused] = useState(false);
  const [input, setInput] = useState('');
  /** The last typed day passed to `onChange` since the field got the focus. */
  const reportedDay = useRef<string>(undefined);
  /**
   * Limits when the field got the focus, also accepted. In a filter, the current ones depend on the typed day: after a
   * typo, they could reject the correct one.
   */
  const formerLimits = useRef([firstDay, lastDay] as const);
  /** Picked in the calendar, but not applied yet. */
  const [pickedDay, setPickedDay] = useState<string>();
  const day = pickedDay ?? valueDay;

  const isAllowed = (inputDay: string) =>
    isAllowedDay(inputDay, firstDay, lastDay) || isAllowedDay(inputDay, ...formerLimits.current);

  const validate = (text: string) => {
    const inputDay = parseDateInput(text, dateFormat);
    if (!inputDay || !isAllowed(inputDay)) {
      if (isInvalid !== !!text) onInvalidChange?.(!!text);
    } else if (isInvalid || inputDay !== reportedDay.current) {
      reportedDay.current = inputDay;
      onChange(new Date(inputDay));
    }
  };

  return {
    day,
    text: isFocused || isInvalid ? input : valueText,
    isFocused,
    isInvalid,
    startTyping: () => {
      reportedDay.current = undefined;
      formerLimits.current = [firstDay, lastDay];
      setIsFocused(true);
      setInput('');
      validate('');
    },
    // Validates on each keystroke: on phones, a press on a button reads the form before the field loses the focus.
    type: (next: string) => {
      const text = addSlashes(next, input);
      setInput(text);
      validate(text);
    },
    endTyping: () => {
      setIsFocused(false);
      if (reportedDay.current) onBlur?.();
    },
    pickDay: setPickedDay,
    clearPickedDay: () => setPickedDay(undefined),
    applyDay: () => {
      if (day) onChange(new Date(day));
      onBlur?.();
      setPickedDay(undefined);
    },
  };
}
