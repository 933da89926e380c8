import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';

import { useReduceMotion } from '@/platform/reduceMotion';

import { AnimatedFloatingActionButton } from './AnimatedFloatingActionButton';
import { StaticFloatingActionButton } from './StaticFloatingActionButton';

jest.mock('@/platform/reduceMotion', () => ({ useReduceMotion: jest.fn() }));
jest.mock('@/navigation/tabBar/TabBarVisibility', () => ({ useTabBarVisibility: () => ({ height: 60 }) }));

const onPress = jest.fn();
const button = () => screen.queryByRole('button', { name: 'wine insights' });
const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));

let collapse = () => {};

beforeEach(() => {
  jest.useFakeTimers();
});

it.each([
  [false, 71],
  [true, 10],
])('stays above the tab bar (reduced motion: %s)', (isReduced, bottom) => {
  jest.mocked(useReduceMotion).mockReturnValue(isReduced);
  render(<StaticFloatingActionButton onPress={onPress} />);
  expect(StyleSheet.flatten(button()?.props.style)).toMatchObject({ bottom, width: 56 });
});

function introduce() {
  const props = { label: 'Tell me more', onPress, onScroll: (close: () => void) => (collapse = close) };
  render(<AnimatedFloatingActionButton {...props} isContentFullyLoaded={false} />);
  const label = screen.getByText('Tell me more', { includeHiddenElements: true });
  fireEvent(label, 'layout', { nativeEvent: { layout: { width: 99.5 } } });
  expect(button()).toBeNull();
  screen.rerender(<AnimatedFloatingActionButton {...props} isContentFullyLoaded />);
}

/** The button fills the element whose width is animated. */
function getWidth() {
  const animated = button()?.parent;
  for (let element = animated; element; element = element.parent) {
    const { width } = element.props.jestAnimatedStyle?.value ?? {};
    if (width) return Math.round(width);
  }
}

it.each([
  ['automatically', () => after(6000)],
  ['when the member scrolls', () => act(() => collapse())],
])('expands once to show its label, and collapses %s', (_, close) => {
  jest.mocked(useReduceMotion).mockReturnValue(false);
  introduce();
  after(1500);
  act(() => collapse());
  expect(getWidth()).toBe(56);
  after(1000);
  expect(getWidth()).toBe(170);
  close();
  after(500);
  expect(getWidth()).toBe(56);
  after(9000);
  expect(getWidth()).toBe(56);
  fireEvent.press(button()!);
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('doesn’t expand with reduced motion', () => {
  jest.mocked(useReduceMotion).mockReturnValue(true);
  introduce();
  after(3000);
  expect(getWidth()).toBe(56);
});
