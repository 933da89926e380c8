import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { convertDateToStringWithoutTime, formatDateWithRelative } from '@/localisation/dates';

import { addSlashes, isAllowedDay, isMistypedDate, readTypedDay } from './typedDay';
import { useLocaleDates } from './useLocaleDates';
import { useToday } from './useToday';

type DayField = {
  value: Date | null | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onChange: (date: Date) => void;
  onMistype?: (isMistyped: boolean) => void;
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
export function useDayField({ value, firstDay, lastDay, onChange, onMistype, onBlur }: DayField) {
  const { dateFormat } = useLocaleDates();
  const givenDay = convertDateToStringWithoutTime(value) || undefined;
  const givenText = useDayText(givenDay);
  const isMistyped = isMistypedDate(value);
  const [isFocused, setIsFocused] = useState(false);
  const [typedText, setTypedText] = useState('');
  /** The last typed day passed to `onChange` since the field got the focus. */
  const reportedDay = useRef<string>(undefined);
  /**
   * Limits when the field got the focus, also accepted. In a filter, the current ones depend on the typed day: after a
   * typo, they could reject the correct one.
   */
  const formerLimits = useRef([firstDay, lastDay] as const);
  /** Picked in the calendar, but not applied yet. */
  const [pickedDay, setPickedDay] = useState<string>();
  const day = pickedDay ?? givenDay;

  const isAllowed = (typed: string) =>
    isAllowedDay(typed, firstDay, lastDay) || isAllowedDay(typed, ...formerLimits.current);

  const validate = (text: string) => {
    const typed = readTypedDay(text, dateFormat);
    if (!typed || !isAllowed(typed)) {
      if (isMistyped !== !!text) onMistype?.(!!text);
    } else if (isMistyped || typed !== reportedDay.current) {
      reportedDay.current = typed;
      onChange(new Date(typed));
    }
  };

  return {
    day,
    text: isFocused || isMistyped ? typedText : givenText,
    isFocused,
    isMistyped,
    startTyping: () => {
      reportedDay.current = undefined;
      formerLimits.current = [firstDay, lastDay];
      setIsFocused(true);
      setTypedText('');
      validate('');
    },
    // Validates on each keystroke: on phones, a press on a button reads the form before the field loses the focus.
    type: (next: string) => {
      const text = addSlashes(next, typedText);
      setTypedText(text);
      validate(text);
    },
    endTyping: () => {
      setIsFocused(false);
      if (reportedDay.current) onBlur?.();
    },
    pickDay: setPickedDay,
    forgetPickedDay: () => setPickedDay(undefined),
    applyDay: () => {
      if (day) onChange(new Date(day));
      onBlur?.();
      setPickedDay(undefined);
    },
  };
}
