import { Dimensions, Keyboard, type KeyboardEvent, type KeyboardMetrics } from 'react-native';

import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

/** Sheets move with the keyboard, which takes twice as long as its events say. */
const OPENING_MS = 500;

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
    const subscription = Keyboard.addListener('keyboardWillShow', () => setTimeout(onOpened, OPENING_MS));
    return () => subscription.remove();
  },
};
