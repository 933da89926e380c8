import { useRef } from 'react';
import type { TextInputEndEditingEvent } from 'react-native';

import type { UseEndEditing } from './types';

/** React Native Web never calls `onEndEditing`. This calls it on Enter or blur, but only once per edit. */
export const useEndEditing: UseEndEditing = ({ onBlur, onChangeText, onEndEditing, onFocus, onSubmitEditing }) => {
  const isEditing = useRef(false);

  const endEditing = (event: unknown) => {
    if (!isEditing.current) return;
    isEditing.current = false;
    onEndEditing?.(event as TextInputEndEditingEvent);
  };

  return {
    onFocus: (event) => {
      isEditing.current = true;
      onFocus?.(event);
    },
    onChangeText: (text) => {
      isEditing.current = true;
      onChangeText?.(text);
    },
    onSubmitEditing: (event) => {
      onSubmitEditing?.(event);
      endEditing(event);
    },
    onBlur: (event) => {
      onBlur?.(event);
      endEditing(event);
    },
  };
};
