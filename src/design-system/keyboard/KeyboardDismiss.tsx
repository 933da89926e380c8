import type { ReactNode } from 'react';
import { TouchableWithoutFeedback, View, type ViewProps } from 'react-native';

import { softKeyboard } from '@/platform/softKeyboard';

type KeyboardDismissProps = Pick<ViewProps, 'onLayout' | 'style'> & { children: ReactNode };

/** A tap beside the fields closes the keyboard. */
export const KeyboardDismiss = ({ children, onLayout, style }: KeyboardDismissProps) => (
  <TouchableWithoutFeedback accessible={false} focusable={false} onPress={softKeyboard.dismiss}>
    <View onLayout={onLayout} style={style}>
      {children}
    </View>
  </TouchableWithoutFeedback>
);
