import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { IntlForTests } from '@/localisation/IntlForTests';

import { GalleryHeader } from './GalleryHeader';
import { SCREEN_TYPE, ScreenHeader } from './ScreenHeader';
import { useSetScreenHeader } from './useSetScreenHeader';

const mockSetOptions = jest.fn();
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => jest.fn() }));
jest.mock('expo-router', () => ({ useNavigation: () => ({ setOptions: mockSetOptions }) }));

const metrics = { frame: { x: 0, y: 0, width: 400, height: 800 }, insets: { top: 0, left: 0, right: 0, bottom: 0 } };

const show = (props: ComponentProps<typeof ScreenHeader>) =>
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ScreenHeader title="Bottles" {...props} />
    </SafeAreaProvider>,
  );

it('has no back button on the first screen of a tab', () => {
  show({});
  expect(screen.getByRole('header', { name: 'Bottles' })).toBeOnTheScreen();
  expect(screen.queryByRole('button')).toBeNull();
});

it('runs the override instead of going back', () => {
  const backOverride = jest.fn();
  show({ type: SCREEN_TYPE.SUB, backOverride });
  fireEvent.press(screen.getByTestId('screen-header-back-button'));
  expect(backOverride).toHaveBeenCalledTimes(1);
});

it('is replaced by a custom element', () => {
  show({ type: SCREEN_TYPE.SUB, customElement: <Text>Search</Text>, rightActions: <Text>Save</Text> });
  expect(screen.getByText('Search')).toBeOnTheScreen();
  expect(screen.queryByText('Bottles')).toBeNull();
  expect(screen.queryByText('Save')).toBeNull();
});

it.each([
  [undefined, 'Privacy Settings'],
  ['From Quorvel', 'From Quorvel'],
])('shows the actions of a screen, and its title %s as "%s"', (title, shownTitle) => {
  renderHook(() => useSetScreenHeader({ title, rightActions: <Text>Reset</Text> }));
  const { header } = mockSetOptions.mock.lastCall[0];
  render(header({ options: { title: 'Privacy Settings' }, route: { name: 'privacySettings' } }));
  expect(screen.getByRole('header')).toHaveTextContent(shownTitle);
  expect(screen.getByText('Reset')).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'go back' })).toBeOnTheScreen();
});

it('has a default title for galleries', () => {
  const onPressClose = jest.fn();
  render(<GalleryHeader onPressClose={onPressClose} title="" />, { wrapper: IntlForTests });
  expect(screen.getByRole('header')).toHaveTextContent('Photo Gallery');
  fireEvent.press(screen.getByRole('button', { name: 'close' }));
  expect(onPressClose).toHaveBeenCalledTimes(1);
});
