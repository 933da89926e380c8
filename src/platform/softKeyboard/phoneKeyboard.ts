import { KeyboardEvents } from 'react-native-keyboard-controller';

import type { SoftKeyboard } from './types';

/** When the member presses the next field, Android reports the keyboard before React Native reports the new focus. */
const FOCUS_DELAY_MS = 50;
/** Time from the start of the opening until screens have adjusted their padding: see `useKeyboardPadding`. */
const LAYOUT_MS = 250;

export const phoneKeyboard: Omit<SoftKeyboard, 'getCoveredHeight' | 'keepWindowSize'> = {
  dismissMode: 'on-drag',
  // On phones the field keeps its focus until a press has reached its target.
  afterPress: (move) => move(),
  reportsKeyboard: true,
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
};
