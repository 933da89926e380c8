import { render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

import { Text } from '../text/Text';
import { KeyboardDismiss } from './KeyboardDismiss';

it('takes taps only while there is a keyboard to close', () => {
  jest.replaceProperty(softKeyboard, 'reportsKeyboard', true);
  const isVisible = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(false);
  render(
    <KeyboardDismiss>
      <Text>Title</Text>
    </KeyboardDismiss>,
  );
  const takesTouch = (): unknown => screen.root.props.onStartShouldSetResponder();
  expect(takesTouch()).toBe(false);
  isVisible.mockReturnValue(true);
  expect(takesTouch()).toBe(true);
});
