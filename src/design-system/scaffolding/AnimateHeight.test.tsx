import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { getAnimatedStyle } from 'react-native-reanimated';

import { flushTimers } from '../testing/timers';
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

it('follows the height of its content, also if it is hidden and immediately shown again', async () => {
  jest.useFakeTimers();
  render(ui(false));
  fireEvent(screen.getByText('details'), 'layout', { nativeEvent: { layout: { height: 80 } } });
  await flushTimers();
  expect(getHeight()).toBe(80);

  screen.rerender(ui(true));
  screen.rerender(ui(false));
  await flushTimers();
  expect(getHeight()).toBe(80);

  screen.rerender(ui(true));
  await flushTimers();
  expect(getHeight()).toBe(0);
});
