import { useEffect, useState, type ReactNode } from 'react';

import { afterFrame } from '@/utils/afterFrame';

/**
 * Renders its children one frame after their surroundings. On low-end phones a long form or thread takes half a second:
 * until then, its header already shows that the press worked.
 */
export function NextFrame({ children, until }: { children: ReactNode; until?: ReactNode }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => afterFrame(() => setIsDue(true)), []);
  return isDue ? children : until;
}
