import type { ReactNode } from 'react';
import { Keyboard, View, type GestureResponderHandlers, type ViewProps } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

type KeyboardDismissProps = Pick<ViewProps, 'onLayout' | 'style'> & { children: ReactNode };

const dismissOnTap: GestureResponderHandlers = {
  // Only while the keyboard is open: on iPhones, lists inside a view that has taken the touch can't scroll.
  onStartShouldSetResponder: () => Keyboard.isVisible(),
  onResponderRelease: () => Keyboard.dismiss(),
};

/** Closes the keyboard on a tap outside the fields. Browsers blur the field automatically. */
export const KeyboardDismiss = ({ children, ...view }: KeyboardDismissProps) => (
  <View {...view} {...(softKeyboard.reportsKeyboard && dismissOnTap)}>
    {children}
  </View>
);
