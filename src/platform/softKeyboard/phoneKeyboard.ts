import { KeyboardEvents } from 'react-native-keyboard-controller';

import type { SoftKeyboard } from './types';

/** All that the keyboards of both systems have in common. */
export const phoneKeyboard: Omit<SoftKeyboard, 'takeOverLayout'> = {
  dismissMode: 'on-drag',
  // A press leaves the field its focus until it has reached its target.
  whenReleased: (move) => move(),
  isTold: true,
  watchHeight(onChange) {
    const subscriptions = [
      KeyboardEvents.addListener('keyboardWillShow', ({ height }) => onChange(height)),
      KeyboardEvents.addListener('keyboardWillHide', () => onChange(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
};
