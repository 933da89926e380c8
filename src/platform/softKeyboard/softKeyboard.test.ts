import { DeviceEventEmitter, Dimensions } from 'react-native';

import { softKeyboard } from './index.ios';

jest.mock('react-native-keyboard-controller', () => ({}));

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
  const endCoordinates = { screenX: 0, width: 400, height: 300, screenY: 500 };
  const emit = (...events: string[]) => events.forEach((event) => DeviceEventEmitter.emit(event, { endCoordinates }));
  const [onChange, onLaterChange] = [jest.fn(), jest.fn()];
  const stop = softKeyboard.watchHeight(onChange);
  emit('keyboardWillShow', 'keyboardDidShow');
  // Like a form whose insets change with the window.
  const stopLater = softKeyboard.watchHeight(onLaterChange);
  Dimensions.set({ window: { ...window, height: 800 } });
  expect([onChange, onLaterChange].map(({ mock }) => mock.lastCall)).toEqual([[300], [300]]);
  emit('keyboardWillHide', 'keyboardDidHide');
  Dimensions.set({ window });
  expect([onChange, onLaterChange].map(({ mock }) => mock.lastCall)).toEqual([[0], [0]]);
  stop();
  stopLater();
});
