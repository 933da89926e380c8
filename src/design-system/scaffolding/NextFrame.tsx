import { useEffect, useState, type ReactNode } from 'react';

import { afterFrame } from '@/utils/afterFrame';

/**
 * Draws its children one frame after what stands around them. On cheap phones a long form or thread takes half a
 * second: the press that opens it is answered by its head meanwhile.
 */
export function NextFrame({ children, until }: { children: ReactNode; until?: ReactNode }) {
  const [isDue, setIsDue] = useState(false);
  useEffect(() => afterFrame(() => setIsDue(true)), []);
  return isDue ? children : until;
}
