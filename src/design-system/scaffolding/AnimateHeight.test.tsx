import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';

import { AnimateHeight } from './AnimateHeight';

const ui = (hide: boolean) => (
  <AnimateHeight hide={hide}>
    <Text>details</Text>
  </AnimateHeight>
);
const getHeight = () => {
  let element = screen.getByText('details', { includeHiddenElements: true });
  while (!element.props.jestAnimatedStyle) element = element.parent!;
  return getAnimatedStyle(element as never).height;
};
const rest = () => act(() => jest.advanceTimersByTime(1000));

it('follows the height of its content, also if it is hidden and immediately shown again', () => {
  jest.useFakeTimers();
  render(ui(false));
  fireEvent(screen.getByText('details'), 'layout', { nativeEvent: { layout: { height: 80 } } });
  rest();
  expect(getHeight()).toBe(80);

  screen.rerender(ui(true));
  screen.rerender(ui(false));
  rest();
  expect(getHeight()).toBe(80);

  screen.rerender(ui(true));
  rest();
  expect(getHeight()).toBe(0);
});
