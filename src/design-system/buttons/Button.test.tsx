import { fireEvent, render, screen } from '@testing-library/react-native';

import { LightTheme } from '../theme/LightTheme';
import { Button, type ButtonProps } from './Button';
import { getButtonColors, type ButtonMode, type ButtonVariant } from './getButtonColors';

jest.mock('@/analytics/MixpanelProvider', () => {
  const analytics = { track: jest.fn() };
  return { useMixpanel: () => analytics };
});

const onPress = jest.fn();
const ui = (props?: ButtonProps) => <Button label="Save" onPress={onPress} {...props} />;
const press = () => fireEvent.press(screen.getByTestId('button'));

beforeEach(() => {
  jest.useFakeTimers();
});

it('debounces presses', () => {
  render(ui());
  press();
  jest.advanceTimersByTime(1000);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  jest.advanceTimersByTime(1500);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('ignores presses while it is loading, and resets the debounce afterwards', () => {
  render(ui());
  press();
  screen.rerender(ui({ loading: true }));
  press();
  expect(screen.getByRole('button', { busy: true })).not.toHaveTextContent('Save');
  expect(onPress).toHaveBeenCalledTimes(1);
  screen.rerender(ui());
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('ignores presses while it is disabled', () => {
  render(ui({ disabled: true }));
  press();
  expect(screen.getByRole('button', { disabled: true, name: 'Save' })).toBeDisabled();
  expect(onPress).not.toHaveBeenCalled();
});

describe('the colours', () => {
  const { gray, onPrimary, outline, primary, rose, white } = LightTheme.colors;

  it.each<[ButtonMode, ButtonVariant, object, object, object]>([
    [
      'contained',
      'primary',
      { fill: primary, label: onPrimary },
      { fill: rose[900], label: onPrimary },
      { fill: '#77334450', label: white },
    ],
    [
      'contained',
      'secondary',
      { fill: gray[50], label: gray[900], border: outline },
      { fill: gray[200], label: gray[900], border: outline },
      { fill: gray[100], label: gray[400], border: outline },
    ],
    [
      'outlined',
      'primary',
      { fill: 'transparent', label: primary, border: outline },
      { fill: 'transparent', label: rose[900], border: outline },
      { fill: 'transparent', label: outline, border: outline },
    ],
    [
      'text',
      'secondary',
      { fill: 'transparent', label: gray[900] },
      { fill: 'transparent', label: gray[900] },
      { fill: 'transparent', label: outline },
    ],
  ])('of a button that is %s and %s follow its state', (mode, variant, resting, pressed, disabled) => {
    const getColors = (state: object) =>
      getButtonColors(LightTheme, { mode, variant, pressed: false, disabled: false, ...state });
    expect(getColors({})).toEqual(resting);
    expect(getColors({ pressed: true })).toEqual(pressed);
    expect(getColors({ disabled: true })).toEqual(disabled);
  });
});
