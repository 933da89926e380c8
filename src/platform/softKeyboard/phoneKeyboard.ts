import { KeyboardEvents } from 'react-native-keyboard-controller';

import type { SoftKeyboard } from './types';

export const phoneKeyboard: Omit<SoftKeyboard, 'keepWindowSize'> = {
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
};
