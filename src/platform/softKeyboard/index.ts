import { Keyboard } from 'react-native';
import { AndroidSoftInputModes, KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller';

import type { SoftKeyboard } from './types';

export const softKeyboard: SoftKeyboard = {
  dismissMode: 'on-drag',
  dismiss: () => Keyboard.dismiss(),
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
  // A window that reaches below the system's bars never shrinks in this mode. In that for no adjustment Android 10 and
  // older don't tell of the keyboard.
  takeOverLayout() {
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE);
    return () => KeyboardController.setDefaultMode();
  },
};
