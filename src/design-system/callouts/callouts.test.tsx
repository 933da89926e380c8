import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { Bold } from '../text/Bold';
import { Callout, type CalloutProps } from './Callout';

const draw = ({ children = 'Drink it soon', ...props }: Partial<CalloutProps>) => (
  <Callout {...props}>{children}</Callout>
);

it('writes a text with parts as one text, and leaves a single element alone', () => {
  render(draw({ children: ['Drink it ', <Bold key="soon">soon</Bold>] }));
  expect(screen.getByText('Drink it soon')).toBeOnTheScreen();
  screen.rerender(draw({ children: [<View key="chart" testID="chart" />] }));
  expect(screen.getByRole('summary')).toContainElement(screen.getByTestId('chart'));
  expect(screen.getByRole('summary')).toHaveTextContent('');
});

it('has a further action only when it can’t be pressed itself', () => {
  const onPress = jest.fn();
  const primaryAction = <View testID="action" />;
  render(draw({ onPress, primaryAction }));
  fireEvent.press(screen.getByRole('button', { name: 'Drink it soon' }));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(screen.queryByTestId('action')).toBeNull();
  screen.rerender(draw({ primaryAction }));
  expect(screen.getByTestId('action')).toBeOnTheScreen();
});

it.each<[string, Partial<CalloutProps>, string]>([
  ['its variant', { variant: 'error' }, '#DC2626'],
  ['its text', { variant: 'error', textStyle: { color: 'navy' } }, 'navy'],
  ['ink for a variant it doesn’t know', { variant: 'festive' as 'info', icon: 'Wine' }, '#000000'],
])('draws its glyph in the colour of %s', (_, props, color) => {
  render(draw(props));
  const [glyph] = screen.getAllByText(/^.$/u, { includeHiddenElements: true });
  expect(StyleSheet.flatten(glyph!.props.style).color).toBe(color);
});
