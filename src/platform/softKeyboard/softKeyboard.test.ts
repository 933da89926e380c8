import { DeviceEventEmitter, Dimensions } from 'react-native';

import { softKeyboard } from './index.ios';

const { height: windowHeight } = Dimensions.get('window');

it.each([
  ["at the window's bottom", { height: 300, screenY: windowHeight - 300 }, 300],
  ['below a window on an iPad', { height: 300, screenY: windowHeight + 50 }, 0],
  ['behind the lock screen', { height: 0, screenY: 0 }, 0],
])('measures what a keyboard %s covers on iOS', (_, keyboard, covered) =>
  expect(softKeyboard.getCoveredHeight({ screenX: 0, width: 400, ...keyboard }, 0)).toBe(covered),
);

it("measures the keyboard again if an iPad's window gets its size later", () => {
  const window = Dimensions.get('window');
  const onChange = jest.fn();
  const stop = softKeyboard.watchHeight(onChange);
  const endCoordinates = { screenX: 0, width: 400, height: 300, screenY: 500 };
  DeviceEventEmitter.emit('keyboardWillShow', { endCoordinates });
  Dimensions.set({ window: { ...window, height: 800 } });
  expect(onChange).toHaveBeenLastCalledWith(300);
  DeviceEventEmitter.emit('keyboardWillHide', { endCoordinates });
  Dimensions.set({ window });
  expect(onChange).toHaveBeenLastCalledWith(0);
  stop();
});
