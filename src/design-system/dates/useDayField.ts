import { useEffect, useReducer, useState } from 'react';
import { useIntl } from 'react-intl';

import { convertDateToStringWithoutTime, formatDateWithRelative } from '@/localisation/dates';
import { watchForeground } from '@/platform/appState';

import { addSlashes, isAllowedDay, readTypedDay } from './typedDay';
import { useLocaleDates } from './useLocaleDates';

type DayField = {
  value: Date | null | undefined;
  firstDay: string | undefined;
  lastDay: string | undefined;
  onChange: (date: Date) => void;
  onBlur?: () => void;
};

/** What the field shows and which day is chosen. Days are "yyyy-MM-dd" texts, dates midnight UTC of their day. */
export function useDayField({ value, firstDay, lastDay, onChange, onBlur }: DayField) {
  const { formatMessage } = useIntl();
  const { dateFormat, formatLocaleDate } = useLocaleDates();

  const givenDay = convertDateToStringWithoutTime(value) || undefined;
  const givenText = givenDay ? formatDateWithRelative(new Date(givenDay), formatMessage, formatLocaleDate) : '';
  const [day, setDay] = useState(givenDay);
  /** What the member has typed, until it is taken or given up. */
  const [typedText, setTypedText] = useState<string>();
  const text = typedText ?? givenText;
  const [dayAtOpening, setDayAtOpening] = useState(day);

  const [lastGiven, setLastGiven] = useState({ givenDay, dateFormat });
  if (lastGiven.givenDay !== givenDay || lastGiven.dateFormat !== dateFormat) {
    setLastGiven({ givenDay, dateFormat });
    setDay(givenDay);
    setTypedText(undefined);
  }

  // A form that was left open overnight holds yesterday's date, which must not go on reading "Today".
  const [, drawAgain] = useReducer((count: number) => count + 1, 0);
  useEffect(() => watchForeground({ onReturn: drawAgain }), []);

  const takeTypedDay = () => {
    const typed = readTypedDay(text, dateFormat);
    if (!typed || !isAllowedDay(typed, firstDay, lastDay)) {
      if (givenDay) setTypedText(undefined);
    } else {
      // Also the day that it showed before, which the form may only have suggested.
      if (typed === givenDay) setTypedText(undefined);
      setDay(typed);
      // The calendar button takes the focus away, so the calendar may be open by now.
      setDayAtOpening(typed);
      onChange(new Date(typed));
      onBlur?.();
    }
  };

  return {
    day,
    text,
    type: (next: string) => setTypedText(addSlashes(next, text)),
    clearText: () => setTypedText(''),
    takeTypedDay,
    pickDay: setDay,
    rememberDay: () => setDayAtOpening(day),
    restoreDay: () => setDay(dayAtOpening),
    applyDay: () => {
      if (day) onChange(new Date(day));
      onBlur?.();
    },
  };
}
