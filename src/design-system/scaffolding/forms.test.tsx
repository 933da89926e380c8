import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Pressable, StyleSheet } from 'react-native';

import { track } from '@/analytics/testing/track';
import { IntlForTests } from '@/localisation/IntlForTests';
import { setKeyboardHeight } from '@/platform/softKeyboard/index.web';

import { ScrollableSticky } from './ScrollableSticky';
import { ScrollableStickyForm } from './ScrollableStickyForm';

let mockParams = {};
let mockBottom = 0;
jest.mock('@/navigation/tabBar/TabBarVisibility', () => ({ useTabBarVisibility: () => ({ height: 80 }) }));
jest.mock('expo-router', () => ({ useLocalSearchParams: () => mockParams, usePathname: () => '/profile/edit' }));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context/jest/mock').default,
  useSafeAreaInsets: () => ({ bottom: mockBottom }),
}));

it('submits a form once and tracks the button', () => {
  const onSubmit = jest.fn();
  render(<ScrollableStickyForm onSubmit={onSubmit} />, { wrapper: IntlForTests });
  const button = screen.getByRole('button', { name: 'Submit' });
  fireEvent.press(button);
  fireEvent.press(button);
  expect(onSubmit).toHaveBeenCalledTimes(1);
  expect(track.mock.calls).toEqual([
    [
      'press primary action',
      {
        action: 'press',
        category: 'my wines',
        entity: 'button',
        label: 'Submit - sticky-form-submit-button',
        screen_name: '/profile/edit',
      },
    ],
  ]);
});

it.each([
  ['the edge of the screen', {}, 0, 16],
  ['the safe area', {}, 34, 34],
  ['the tab bar', { disableBottomSafeInset: 'true' }, 34, 96],
])('insets its footer from %s', (_, params, bottom, expected) => {
  mockParams = params;
  mockBottom = bottom;
  render(
    <ScrollableSticky footerViewProps={{ testID: 'footer' }} renderFooter={() => null} renderMiddle={() => null} />,
  );
  expect(StyleSheet.flatten(screen.getByTestId('footer').props.style).paddingBottom).toBe(expected);
});

it('leaves space to scroll the last fields above the keyboard', () => {
  render(<ScrollableSticky renderMiddle={() => null} testID="middle" />);
  const getHitSlop = () => StyleSheet.flatten(screen.getByTestId('middle').props.contentContainerStyle).paddingBottom;
  act(() => setKeyboardHeight(300));
  expect(getHitSlop()).toBe(200);
  act(() => setKeyboardHeight(0));
  expect(getHitSlop()).toBe(0);
});

it('disables its content while it is being saved', () => {
  const dismissKeyboard = jest.spyOn(Keyboard, 'dismiss');
  const onPress = jest.fn();
  const renderMiddle = () => <Pressable onPress={onPress} testID="choice" />;
  render(<ScrollableSticky renderMiddle={renderMiddle} />);
  fireEvent.press(screen.getByTestId('choice'));
  expect(dismissKeyboard).not.toHaveBeenCalled();

  screen.rerender(<ScrollableSticky renderMiddle={renderMiddle} submitting />);
  fireEvent.press(screen.getByTestId('choice'));
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(dismissKeyboard).toHaveBeenCalledTimes(1);
});
