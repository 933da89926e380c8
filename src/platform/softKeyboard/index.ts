import { AppState, Keyboard, TextInput } from 'react-native';
import { AndroidSoftInputModes, KeyboardController, KeyboardEvents } from 'react-native-keyboard-controller';

import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

/**
 * Longer than the change to another keyboard takes: some phones have their own for passwords. Sheets have noticed the
 * closed keyboard by then: after an earlier blur they would stay raised.
 */
const KEYBOARD_CHANGE_MS = 300;
/** When the member presses the next field, Android reports the keyboard before React Native reports the new focus. */
const FOCUS_DELAY_MS = 50;
/** Time from the start of the opening until screens have adjusted their padding: see `useKeyboardPadding`. */
const LAYOUT_MS = 250;

let isWindowFocused = true;
let blurTimer: ReturnType<typeof setTimeout>;

// The back key closes the keyboard, but leaves the field focused: focusing it again wouldn't open the keyboard, and
// fields that apply their text on blur would wait.
Keyboard.addListener('keyboardDidHide', () => {
  if (!isWindowFocused) return;
  const field = TextInput.State.currentlyFocusedInput();
  blurTimer = setTimeout(() => {
    if (!Keyboard.isVisible()) field?.blur();
  }, KEYBOARD_CHANGE_MS);
});

// While the member is in another app or reads the notifications, the keyboard is closed, too. Android opens it again
// when they return, but only for a focused field.
AppState.addEventListener('focus', () => (isWindowFocused = true));
AppState.addEventListener('blur', () => {
  isWindowFocused = false;
  clearTimeout(blurTimer);
});

export const softKeyboard: SoftKeyboard = {
  ...phoneKeyboard,
  watchHeight(onChange) {
    const subscriptions = [
      KeyboardEvents.addListener('keyboardWillShow', ({ height }) => onChange(height)),
      KeyboardEvents.addListener('keyboardWillHide', () => onChange(0)),
    ];
    return () => subscriptions.forEach((subscription) => subscription.remove());
  },
  // React Native's own event may come before the keyboard has opened.
  watchOpening(onOpened) {
    // Without an animation, as when it only changes its height, the duration is 0.
    const subscription = KeyboardEvents.addListener('keyboardDidShow', ({ duration }) =>
      setTimeout(onOpened, Math.max(FOCUS_DELAY_MS, LAYOUT_MS - duration)),
    );
    return () => subscription.remove();
  },
  // `screenY` counts from the top of the screen, where a window may not begin.
  getCoveredHeight: ({ height }, bottomInset) => height + bottomInset,
  // An edge-to-edge window isn't resized in this mode. With `ADJUST_NOTHING`, Android 10 and older don't report the
  // keyboard at all.
  keepWindowSize() {
    KeyboardController.setInputMode(AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE);
    return () => KeyboardController.setDefaultMode();
  },
};
