import type { PutCaretAtEnd } from './types';

/** Phones do so themselves. */
export const putCaretAtEnd: PutCaretAtEnd = () => {};
