import type { FocusEvent } from 'react-native';

/** For a field that takes the focus by itself: the member goes on where the text ends. */
export type PutCaretAtEnd = (event: FocusEvent) => void;
