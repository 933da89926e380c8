import type { TextInputProps } from 'react-native';

type EditingHandlers = Pick<TextInputProps, 'onBlur' | 'onChangeText' | 'onEndEditing' | 'onFocus' | 'onSubmitEditing'>;

/** Gives the handlers the form in which the system's text input calls `onEndEditing`. */
export type UseEndEditing = (handlers: EditingHandlers) => EditingHandlers;
