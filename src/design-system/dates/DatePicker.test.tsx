import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ReactNode } from 'react';
import { AppState } from 'react-native';
import { Portal } from 'react-native-paper';

import { newDateWithoutTime } from '@/localisation/dates';
import { IntlForTests } from '@/localisation/IntlForTests';

import { DatePicker } from './DatePicker';
import { LabelledDatePicker } from './LabelledDatePicker';
import { addSlashes, isInvalidDate } from './dateInput';

const onChange = jest.fn();
const onBlur = jest.fn();

function Form({ start }: { start?: Date }) {
  const [value, setValue] = useState(start);
  const change = (date: Date) => {
    onChange(date);
    setValue(date);
  };
  return (
    <DatePicker
      maxDate="2024-03-20"
      minDate={new Date('2024-03-02')}
      onBlur={onBlur}
      onChange={change}
      testID="day"
      value={value}
    />
  );
}

const open = (start?: Date, locale = 'en-US') => {
  const wrapper = ({ children }: { children: ReactNode }) => (
    <IntlForTests locale={locale}>
      <Portal.Host>{children}</Portal.Host>
    </IntlForTests>
  );
  render(<Form start={start} />, { wrapper });
};
const field = () => screen.getByTestId('day-input');
const type = (text: string) => {
  fireEvent(field(), 'focus');
  expect(field()).toHaveDisplayValue('');
  fireEvent.changeText(field(), text);
  fireEvent(field(), 'blur');
};

// Otherwise the debounce timers of the pressables would outlive the last test.
jest.useFakeTimers();

describe('a typed day', () => {
  it.each([
    ['en-US', '03022024', '2024-03-02', '03/02/2024'],
    ['de-DE', '20032024', '2024-03-20', '20/03/2024'],
    ['ja-JP', '09032024', '2024-03-09', '09/03/2024'],
  ])('is read in the format of %s', (locale, input, day, shown) => {
    open(new Date('2024-03-05'), locale);
    type(input);
    expect(onChange.mock.calls).toEqual([[new Date(day)]]);
    expect(onBlur).toHaveBeenCalledTimes(1);
    expect(field()).toHaveDisplayValue(shown);
  });

  it('is reported before the blur, which phones only send after a button was pressed', () => {
    jest.setSystemTime(new Date(2024, 2, 5, 12));
    open();
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), '03052024');
    expect(onChange.mock.calls).toEqual([[new Date('2024-03-05')]]);
    expect(onBlur).not.toHaveBeenCalled();
    expect(field()).toHaveDisplayValue('03/05/2024');
    fireEvent(field(), 'blur');
    expect([onChange.mock.calls.length, onBlur.mock.calls.length]).toEqual([1, 1]);
    expect(field()).toHaveDisplayValue('Today');
  });

  it.each(['', '0305', '02302024', '03012024', '03212024'])('falls back to the previous day for "%s"', (input) => {
    open(newDateWithoutTime());
    type(input);
    expect(field()).toHaveDisplayValue('Today');
    expect([onChange.mock.calls, onBlur.mock.calls]).toEqual([[], []]);
  });
});

describe('a date of a form', () => {
  const reportValue = jest.fn();
  function FormWithDate({ hasDate }: { hasDate: boolean }) {
    const [value, setValue] = useState<Date | 'Multiple'>('Multiple');
    reportValue(isInvalidDate(value) ? 'invalid' : value);
    const date = { limitText: 'Too late', maxDate: '2024-03-20', value };
    return (
      <IntlForTests>
        {hasDate && (
          <LabelledDatePicker {...date} error="Wrong" label="Date" onChange={(next) => setValue(next)} testID="day" />
        )}
      </IntlForTests>
    );
  }
  const NO_DATE = 'Please enter a date as MM/DD/YYYY.';

  it.each([
    ['122', NO_DATE],
    ['13452026', NO_DATE],
    ['03212024', 'Too late'],
  ])('makes the form invalid for "%s", and shows an error on blur', (input, message) => {
    render(<FormWithDate hasDate />);
    fireEvent(field(), 'focus');
    fireEvent.changeText(field(), input);
    expect(reportValue).toHaveBeenLastCalledWith('invalid');
    expect(screen.queryByText(message)).toBeNull();
    fireEvent(field(), 'blur');
    expect(screen.getByText(message)).toBeOnTheScreen();
    expect(field()).toHaveDisplayValue(addSlashes(input, ''));
    type('03202024');
    expect(reportValue).toHaveBeenLastCalledWith(new Date('2024-03-20'));
  });

  it.each([
    ['cleared', () => type('')],
    ['unmounted', () => screen.rerender(<FormWithDate hasDate={false} />)],
  ])('returns to its previous value when its field is %s', (_, giveUp) => {
    render(<FormWithDate hasDate />);
    type('122');
    expect(reportValue).toHaveBeenLastCalledWith('invalid');
    giveUp();
    expect(reportValue).toHaveBeenLastCalledWith('Multiple');
  });
});

it.each([
  [
    'when the member returns to the app',
    (listen: jest.SpyInstance) =>
      listen.mock.calls.forEach(([, listener]) => ['background', 'active'].forEach((state) => listener(state))),
  ],
  ['within a minute on a screen that stayed on', () => jest.advanceTimersByTime(60_000)],
])('replaces "Today" after midnight %s', (_, pass) => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  jest.setSystemTime(new Date(2024, 1, 29, 22));
  open(newDateWithoutTime());
  expect(field()).toHaveDisplayValue('Today');
  jest.setSystemTime(new Date(2024, 2, 1, 8));
  act(() => pass(listen));
  expect(field()).toHaveDisplayValue('Yesterday');
});

describe('the calendar', () => {
  const pick = (day: string) => {
    fireEvent.press(screen.getByTestId('day-picker-button'));
    // The second tap of a double tap may miss the calendar.
    fireEvent.press(screen.getByTestId('modal-backdrop'));
    act(() => jest.advanceTimersByTime(400));
    fireEvent.press(screen.getByTestId(day));
  };

  it.each([
    ['"Apply"', 'date-picker-apply-button'],
    ['a tap outside', 'modal-backdrop'],
  ])('applies the picked day with %s', (_, testID) => {
    open(new Date('2024-03-05'));
    pick('2024-03-07');
    fireEvent.press(screen.getByTestId(testID));
    expect(onChange.mock.calls).toEqual([[new Date('2024-03-07')]]);
    expect(onBlur).toHaveBeenCalledTimes(1);
    expect(field()).toHaveDisplayValue('03/07/2024');
  });

  it('discards the picked day when cancelled', () => {
    open(new Date('2024-03-05'));
    pick('2024-03-07');
    fireEvent.press(screen.getByTestId('date-picker-cancel-button'));
    expect([onChange.mock.calls, onBlur.mock.calls]).toEqual([[], []]);
    fireEvent.press(screen.getByTestId('day-picker-button'));
    fireEvent.press(screen.getByTestId('date-picker-apply-button'));
    expect(onChange.mock.calls).toEqual([[new Date('2024-03-05')]]);
  });
});
