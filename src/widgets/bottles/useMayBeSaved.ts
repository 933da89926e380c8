import { useRef } from 'react';

import type { RequestError } from '@/api/client/handleResponse';

/** Returns whether a failed change may have been made anyway. A retry that was never sent leaves that as it was. */
export function useMayBeSaved() {
  const mayBeSaved = useRef(false);
  return (error: unknown) => {
    const { isUnclear = false, isUnsent } = error as RequestError;
    if (!isUnsent) mayBeSaved.current = isUnclear;
    return mayBeSaved.current;
  };
}
