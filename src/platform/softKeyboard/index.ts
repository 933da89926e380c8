import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

export const softKeyboard: SoftKeyboard = {
  ...phoneKeyboard,
  // A window that reaches below the system's bars never shrinks in this mode. In that for no adjustment Android 10 and
  // older don't tell of the keyboard.
  keepWindowSize() {
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE);
    return () => KeyboardController.setDefaultMode();
  },
};
