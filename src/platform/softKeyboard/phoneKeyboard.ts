import { KeyboardEvents } from 'react-native-keyboard-controller';

import type { SoftKeyboard } from './types';

/** All that the keyboards of both systems have in common. */
export const phoneKeyboard: Omit<SoftKeyboard, 'keepWindowSize'> = {
  dismissMode: 'on-drag',
  // A press leaves the field its focus until it has reached its target.
  afterPress: (move) => move(),
  reportsKeyboard: true,
  watchHeight(onChange) {
    const subscriptions = [
      KeyboardEvents.addListener('keyboardWillShow', ({ height }) => onChange(height)),
      KeyboardEvents.addListener('keyboardWillHide', () => onChange(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
