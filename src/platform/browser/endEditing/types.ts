import type { TextInputProps } from 'react-native';

type EditingHandlers = Pick<TextInputProps, 'onBlur' | 'onChangeText' | 'onEndEditing' | 'onFocus' | 'onSubmitEditing'>;

/** Returns handlers that call `onEndEditing` as on phones. */
export type UseEndEditing = (handlers: EditingHandlers) => EditingHandlers;
