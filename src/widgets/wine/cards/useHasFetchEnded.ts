import { useState } from 'react';

/** Whether the first fetch is over. Later attempts run unseen: a form would jump under the member's finger. */
export function useHasFetchEnded(loading: boolean) {
  const [hasStarted, setHasStarted] = useState(false);
  const [hasEnded, setHasEnded] = useState(false);
  if (loading && !hasStarted) setHasStarted(true);
  if (hasStarted && !loading && !hasEnded) setHasEnded(true);
  return hasEnded;
}
