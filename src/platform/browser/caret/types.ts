import type { FocusEvent } from 'react-native';

/** For fields with `autoFocus`: the member continues at the end of the text. */
export type PutCaretAtEnd = (event: FocusEvent) => void;
