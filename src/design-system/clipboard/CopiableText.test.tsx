import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text, View } from 'react-native';

import { IntlForTests } from '@/localisation/IntlForTests';
import { copyText } from '@/platform/clipboard';
import { sendMessage } from '@/store/messages/sendMessage';

import { CopiableText } from './CopiableText';

jest.mock('@/platform/clipboard', () => ({ copyText: jest.fn() }));
jest.mock('@/store/messages/sendMessage', () => ({ sendMessage: jest.fn() }));

const longPress = (name: string) => {
  render(
    <CopiableText>
      <View testID="name">
        <Text>
          {2015} <Text>{name}</Text>
        </Text>
      </View>
    </CopiableText>,
    { wrapper: IntlForTests },
  );
  return act(async () => fireEvent(screen.getByTestId('name'), 'longPress'));
};

it.each([
  [true, { type: 'success', message: 'Copied to clipboard', position: 'top' }],
  [false, { type: 'error', message: 'Something went wrong. Please try again.' }],
])('copies the text inside and shows the result (copied: %s)', async (isCopied, message) => {
  jest.mocked(copyText).mockResolvedValue(isCopied);
  await longPress('Quill &amp; Sons');
  expect(copyText).toHaveBeenCalledWith('2015 Quill & Sons');
  expect(sendMessage).toHaveBeenCalledWith(message);
});
