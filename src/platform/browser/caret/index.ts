import type { PutCaretAtEnd } from './types';

/** No-op: phones do this themselves. */
export const putCaretAtEnd: PutCaretAtEnd = () => {};
