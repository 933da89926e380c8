import { fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { SCREEN_TYPE, ScreenHeader } from './ScreenHeader';

jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => jest.fn() }));

const metrics = { frame: { x: 0, y: 0, width: 400, height: 800 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

const show = (props: ComponentProps<typeof ScreenHeader>) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ScreenHeader title="Bottles" {...props} />
    </SafeAreaProvider>,
  );

it('leaves the back button out of the first screen of a tab', () => {
  show({});
  expect(screen.getByRole('header', { name: 'Bottles' })).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

it('goes back from a screen in its own way', () => {
  const backOverride = jest.fn();
  show({ type: SCREEN_TYPE.SUB, backOverride });
  fireEvent.press(screen.getByTestId('screen-header-back-button'));
  expect(backOverride).toHaveBeenCalledTimes(1);
});

it('gives way to an element of the screen', () => {
  show({ type: SCREEN_TYPE.SUB, customElement: <Text>Search</Text>, rightActions: <Text>Save</Text> });
  expect(screen.getByText('Search')).toBeOnTheScreen();
  expect(screen.queryByText('Bottles')).toBeNull();
  expect(screen.queryByText('Save')).toBeNull();
});
