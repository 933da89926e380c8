import { Dimensions, Keyboard, type KeyboardEvent, type KeyboardMetrics } from 'react-native';

import { LAYOUT_MS, phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

/** On iPads, a window may end above the keyboard. While the member locks the screen, all numbers are 0. */
const getCoveredHeight = ({ height, screenY }: KeyboardMetrics) =>
  height && Math.max(0, Dimensions.get('window').height - screenY);

/** On iOS the window is never resized for the keyboard. */
export const softKeyboard: SoftKeyboard = {
  ...phoneKeyboard,
  keepWindowSize: () => () => {},
  getCoveredHeight,
  watchHeight(onChange) {
    let keyboard: KeyboardMetrics | undefined;
    const report = () => onChange(keyboard ? getCoveredHeight(keyboard) : 0);
    const update = (shown?: KeyboardEvent) => {
      keyboard = shown?.endCoordinates;
      report();
    };
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', update),
      Keyboard.addListener('keyboardDidShow', (event) => keyboard && update(event)),
      Keyboard.addListener('keyboardWillHide', () => update()),
      // If an iPad was turned while it was locked, the window's size arrives after the keyboard's events.
      Dimensions.addEventListener('change', report),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  watchOpening(onOpened) {
    // Without an animation, as when it only changes its height, the duration is 0.
    const subscription = Keyboard.addListener('keyboardWillShow', ({ duration }) =>
      setTimeout(onOpened, Math.max(LAYOUT_MS, duration)),
    );
    return () => subscription.remove();
  },
};
