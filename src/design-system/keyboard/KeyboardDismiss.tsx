import type { ReactNode } from 'react';
import { Keyboard, TouchableWithoutFeedback, View, type ViewProps } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

type KeyboardDismissProps = Pick<ViewProps, 'onLayout' | 'style'> & { children: ReactNode };

/** Closes the keyboard on a tap outside the fields. */
export function KeyboardDismiss({ children, onLayout, style }: KeyboardDismissProps) {
  const content = (
    <View onLayout={onLayout} style={style}>
      {children}
    </View>
  );
  // Browsers blur the field automatically. A touchable would take the focus, and Page Down wouldn't scroll the list.
  if (!softKeyboard.reportsKeyboard) return content;
  return (
    <TouchableWithoutFeedback accessible={false} focusable={false} onPress={Keyboard.dismiss}>
      {content}
    </TouchableWithoutFeedback>
  );
}
