import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';
import { watchConnection } from '@/platform/network';

import { Bold } from '../text/Bold';
import { Callout, type CalloutProps } from './Callout';
import { FailedLoad } from './FailedLoad';

const ui = ({ children = 'Drink it soon', ...props }: Partial<CalloutProps>) => (
  <Callout {...props}>{children}</Callout>
);

it('renders text parts as one text, and a single element as it is', () => {
  render(ui({ children: ['Drink it ', <Bold key="soon">soon</Bold>] }));
  expect(screen.getByText('Drink it soon')).toBeOnTheScreen();
  screen.rerender(ui({ children: [<View key="chart" testID="chart" />] }));
  expect(screen.getByRole('summary')).toContainElement(screen.getByTestId('chart'));
  expect(screen.getByRole('summary')).toHaveTextContent('');
});

it('hides its action if the callout itself is pressable', () => {
  const onPress = jest.fn();
  const primaryAction = <View testID="action" />;
  render(ui({ onPress, primaryAction }));
  fireEvent.press(screen.getByRole('button', { name: 'Drink it soon' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('action')).toBeNull();
  screen.rerender(ui({ primaryAction }));
  expect(screen.getByTestId('action')).toBeOnTheScreen();
});

it.each<[string, Partial<CalloutProps>, string]>([
  ['its variant', { variant: 'error' }, '#B91C1C'],
  ['its text style', { variant: 'error', textStyle: { color: 'navy' } }, 'navy'],
  ['the fallback for an unknown variant', { variant: 'festive' as 'info', icon: 'Wine' }, '#000000'],
])('takes the colour of its icon from %s', (_, props, color) => {
  render(ui(props));
  const [glyph] = screen.getAllByText(/^.$/u, { includeHiddenElements: true });
  expect(StyleSheet.flatten(glyph!.props.style).color).toBe(color);
});

it('retries a failed load once the device is online again', () => {
  const onRetry = jest.fn();
  render(<FailedLoad onRetry={onRetry} title="Unable to Retrieve Bottles" />, { wrapper: IntlForTests });
  const [report] = jest.mocked(watchConnection).mock.lastCall!;
  // The current state is reported first.
  report(true);
  expect(onRetry).not.toHaveBeenCalled();
  for (const isConnected of [false, true, true]) report(isConnected);
  expect(onRetry).toHaveBeenCalledTimes(1);
});
