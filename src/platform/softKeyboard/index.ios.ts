import { Dimensions, Keyboard, type KeyboardMetrics } from 'react-native';

import { phoneKeyboard } from './phoneKeyboard';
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
    const subscriptions = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => onChange(getCoveredHeight(endCoordinates))),
      Keyboard.addListener('keyboardWillHide', () => onChange(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
