import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import type { GestureResponderEvent, GestureResponderHandlers } from 'react-native';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';

import { RadioGroup } from './choices/RadioGroup';
import { Slider } from './choices/Slider';
import { Stepper, type StepperValue } from './choices/Stepper';

jest.mock('expo-router', () => ({ useLocalSearchParams: () => ({ wineId: 'none' }), usePathname: () => '/bottles' }));

describe('the radio group', () => {
  const options = [10, 20].map((value) => ({ value, label: `Option ${value}` }));

  it('compares values strictly, and reports presses of the checked row, too', () => {
    const onChange = jest.fn();
    const ui = (value: unknown) => <RadioGroup<unknown> onChange={onChange} options={options} value={value} />;
    render(ui('20'), { wrapper: IntlForTests });
    expect(screen.queryByRole('radio', { checked: true })).toBeNull();
    screen.rerender(ui(20));
    fireEvent.press(screen.getByRole('radio', { checked: true, name: 'Option 20' }));
    expect(onChange).toHaveBeenCalledWith(20);
  });
});

describe('the stepper', () => {
  const onChange = jest.fn();
  function Form({ start, minValue }: { start: StepperValue; minValue?: number }) {
    const [value, setValue] = useState(start);
    const change = (next: StepperValue) => {
      onChange(next);
      setValue(next);
    };
    return <Stepper minValue={minValue} onChange={change} value={value} />;
  }
  const field = () => screen.getByLabelText('Quantity');

  it.each<[string, StepperValue, number | undefined, StepperValue]>([
    ['Increase quantity', '', undefined, 1],
    ['Increase quantity', '', 3, 3],
    ['Increase quantity', 2, undefined, 3],
    ['Decrease quantity', '', undefined, 0],
    ['Decrease quantity', 1, 1, 1],
    ['Decrease quantity', 3, 1, 2],
  ])('"%s" from "%s" with the minimum %s results in %s', (button, start, minValue, result) => {
    render(<Form minValue={minValue} start={start} />, { wrapper: IntlForTests });
    fireEvent.press(screen.getByLabelText(button));
    expect(onChange).toHaveBeenLastCalledWith(result);
    expect(field()).toHaveDisplayValue(String(result));
    expect(track).toHaveBeenLastCalledWith(
      'press quantity stepper',
      expect.objectContaining({ screen_name: '/bottles' }),
    );
  });

  it.each([
    ['', ''],
    ['0', ''],
    ['12.5', 12],
    ['-', ''],
    ['abc', ''],
  ])('reads the typed "%s" as "%s"', (text, quantity) => {
    render(<Form start={5} />, { wrapper: IntlForTests });
    fireEvent.changeText(field(), text);
    expect(onChange).toHaveBeenLastCalledWith(quantity);
  });
});

describe('the slider', () => {
  const report = jest.fn();
  const ui = (position: number) => (
    <Slider
      max={100}
      min={50}
      noValueFallbackText="NR"
      onValuesChangeFinish={report}
      setRating={report}
      setTextRating={report}
      sliderLength={510 + 24}
      values={[position]}
    />
  );
  const at = (pageX: number, pageY = 0) => ({ nativeEvent: { locationX: pageX, pageX, pageY } });
  const start = (pageX: number) => {
    const slider = screen.getByRole('adjustable');
    const [track] = slider.children as [typeof slider];
    fireEvent(track, 'responderGrant', at(pageX));
    return { slider, track };
  };
  /** Whether the slider takes over the touch. */
  const move = (slider: ReturnType<typeof start>['slider'], pageX: number, pageY: number) =>
    (slider.props as GestureResponderHandlers).onMoveShouldSetResponder!(at(pageX, pageY) as GestureResponderEvent);

  it('snaps to steps and reports each once', () => {
    render(ui(49));
    const { slider } = start(12);
    expect(move(slider, 14, 0)).toBe(false);
    expect(move(slider, 24, 6)).toBe(true);
    fireEvent(slider, 'responderGrant');
    fireEvent(slider, 'responderMove', at(14));
    fireEvent(slider, 'responderMove', at(12 + 10 * 38));
    fireEvent(slider, 'responderRelease');
    expect(report.mock.calls).toEqual([['87'], [87], [{ previousValue: 49, newValue: 87 }]]);
  });

  it('moves to a tap', () => {
    render(ui(49));
    fireEvent(start(12 + 10 * 38).track, 'responderRelease');
    expect(report.mock.calls).toEqual([['87'], [87], [{ previousValue: 49, newValue: 87 }]]);
  });

  it('ignores touches that first move up or down', () => {
    render(ui(49));
    const { slider, track } = start(12 + 10 * 38);
    expect(move(slider, 12 + 10 * 38, 9)).toBe(false);
    expect(move(slider, 12, 9)).toBe(false);
    fireEvent(track, 'responderRelease');
    expect(report).not.toHaveBeenCalled();
  });

  it.each([60, 92.5])('restores %d when the scroll view takes over a drag', (score) => {
    render(ui(score));
    const { slider } = start(12 + 10 * 38);
    move(slider, 12 + 10 * 37, 0);
    fireEvent(slider, 'responderGrant');
    fireEvent(slider, 'responderMove', at(12 + 10 * 38));
    fireEvent(slider, 'responderTerminate');
    expect(report.mock.calls).toEqual([['87'], [87], [String(score)], [score]]);
  });

  it('keeps the scroll view from taking over a drag', () => {
    render(ui(49));
    const { onResponderGrant, onResponderTerminationRequest } = screen.getByRole('adjustable').props as {
      onResponderGrant: () => unknown;
      onResponderTerminationRequest: () => boolean;
    };
    act(() => expect(onResponderGrant()).toBe(true));
    expect(onResponderTerminationRequest()).toBe(false);
  });

  it('moves to the next step from a score between two steps', () => {
    render(ui(92.5));
    const slider = screen.getByRole('adjustable');
    expect(slider).toHaveAccessibilityValue({ now: 92.5, text: '92.5' });
    for (const actionName of ['increment', 'decrement']) {
      fireEvent(slider, 'accessibilityAction', { nativeEvent: { actionName } });
    }
    expect(report.mock.calls.filter(([value]) => typeof value === 'number')).toEqual([[93], [92]]);
  });

  it.each([
    ['ArrowRight', 51],
    ['PageUp', 60],
    ['End', 100],
    ['Home', undefined],
  ])('handles the key %s', (key, rating) => {
    render(ui(50));
    fireEvent(screen.getByRole('adjustable'), 'keyDown', { key, preventDefault: () => {} });
    expect(report.mock.calls[1]).toEqual([rating]);
  });

  it('has a position below the minimum for no value', () => {
    render(ui(50));
    report.mockClear();
    fireEvent(screen.getByRole('adjustable'), 'accessibilityAction', { nativeEvent: { actionName: 'decrement' } });
    expect(report.mock.calls).toEqual([['NR'], [undefined], [{ previousValue: 50, newValue: 49 }]]);
  });
});
