import { Keyboard, type GestureResponderEvent } from 'react-native';

import { softKeyboard } from './index.web';

it.each([
  ['keeps a browser in the field that is pressed', 'field', 0],
  ['lets a browser leave the field for a press beside it', 'beside', 1],
])('%s', (_, target, times) => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockReset();
  Object.assign(globalThis, { document: { activeElement: 'field' } });
  softKeyboard.dismiss({ target } as unknown as GestureResponderEvent);
  expect(dismiss).toHaveBeenCalledTimes(times);
});
