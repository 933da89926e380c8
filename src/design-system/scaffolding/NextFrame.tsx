import { useDeferredValue, type ReactNode } from 'react';

/**
 * Renders its children after their surroundings. On low-end phones a long form or thread takes half a second: until
 * then, its header already shows that the press worked.
 */
export const NextFrame = ({ children, until }: { children: ReactNode; until?: ReactNode }) =>
  useDeferredValue(true, false) ? children : until;
