import { fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';

import { getIsTabletDevice } from '@/platform/deviceType';
import { useIsTabletLandscape } from '@/platform/deviceType/useIsTabletLandscape';

import { Checkbox } from './Checkbox';
import { CheckboxItem } from './CheckboxItem';
import { ScreenSection } from './ScreenSection';
import { useSetNavigationHeaderOptions } from './useSetNavigationHeaderOptions';

const mockGoBack = jest.fn();
const mockSetOptions = jest.fn();
jest.mock('@/navigation/opening/useGoBack', () => ({ useGoBack: () => mockGoBack }));
jest.mock('@/platform/deviceType');
jest.mock('@/platform/deviceType/useIsTabletLandscape');
jest.mock('expo-router', () => ({ useNavigation: () => ({ setOptions: mockSetOptions }) }));

it('toggles a checkbox by its box or its whole row, unless it is disabled', () => {
  const [onChange, onPress] = [jest.fn(), jest.fn()];
  render(
    <View>
      <Checkbox checked onChange={onChange} testID="box" />
      <CheckboxItem label="Include" onPress={onPress} />
      <CheckboxItem disabled label="Locked" onPress={onPress} />
    </View>,
  );
  fireEvent.press(screen.getByTestId('box'));
  expect(onChange).toHaveBeenCalledWith(false);
  fireEvent.press(screen.getByRole('checkbox', { name: 'Include', checked: false }));
  fireEvent.press(screen.getByRole('checkbox', { name: 'Locked', disabled: true }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it.each([
  ['a phone', false, false, [0, 0, undefined, undefined]],
  ['a tablet in portrait', true, false, [0, 1, undefined, undefined]],
  ['a tablet in landscape', true, true, [1, 1, 1, 8]],
])('sets the borders of a form’s only section on %s', (_, isTablet, isLandscape, expected) => {
  jest.mocked(getIsTabletDevice).mockReturnValue(isTablet);
  jest.mocked(useIsTabletLandscape).mockReturnValue(isLandscape);
  render(<ScreenSection isFirst isLast testID="section" />);
  const { borderTopWidth, borderBottomWidth, borderLeftWidth, borderRadius } = StyleSheet.flatten(
    screen.getByTestId('section').props.style,
  );
  expect([borderTopWidth, borderBottomWidth, borderLeftWidth, borderRadius]).toEqual(expected);
});

it("shows the layout's title in a form's header, and runs the form's own close handler", () => {
  const onPressClose = jest.fn();
  const renderHeader = () => mockSetOptions.mock.lastCall[0].header({ options: { title: 'Add Bottles' } });
  const form = renderHook(useSetNavigationHeaderOptions, {
    initialProps: { headerProps: { title: 'Other', onPressClose } },
  });
  render(renderHeader());
  expect(screen.getByRole('header')).toHaveTextContent('Add Bottles');
  fireEvent.press(screen.getByLabelText('close'));
  expect(onPressClose).toHaveBeenCalled();
  expect(mockGoBack).not.toHaveBeenCalled();

  form.rerender({ headerProps: {} as never });
  render(renderHeader());
  fireEvent.press(screen.getByLabelText('close'));
  expect(mockGoBack).toHaveBeenCalled();
});
