import { Keyboard, TextInput } from 'react-native';
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

// The back key closes the keyboard, but leaves the field focused: focusing it again wouldn't open the keyboard, and
// fields that apply their text on blur would wait.
Keyboard.addListener('keyboardDidHide', () => {
  const field = TextInput.State.currentlyFocusedInput();
  // Deferred: a sheet has to notice the closed keyboard before the blur, or it would stay raised.
  if (field) requestAnimationFrame(() => field.blur());
});

export const softKeyboard: SoftKeyboard = {
  ...phoneKeyboard,
  // An edge-to-edge window isn't resized in this mode. With `ADJUST_NOTHING`, Android 10 and older don't report the
  // keyboard at all.
  keepWindowSize() {
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE);
    return () => KeyboardController.setDefaultMode();
  },
};
