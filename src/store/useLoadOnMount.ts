import { useCallback, useEffect, useState } from 'react';

/**
 * Loads data when a screen opens, with a load state for this screen: a status in the store belongs to the latest
 * request of any screen. `load` must be stable, never reject, and resolve to whether it succeeded.
 */
export function useLoadOnMount(load: () => Promise<boolean>, isNeeded = true) {
  const [status, setStatus] = useState<'loading' | 'succeeded' | 'failed'>(isNeeded ? 'loading' : 'succeeded');
  const isLoading = status === 'loading';

  /** Refetches without a loading state: what is shown stays until the response arrives. */
  const refresh = useCallback(
    () => load().then((hasSucceeded) => setStatus(hasSucceeded ? 'succeeded' : 'failed')),
    [load],
  );

  useEffect(() => {
    if (isLoading) void refresh();
  }, [isLoading, refresh]);

  const retry = useCallback(() => setStatus('loading'), []);
  return { isLoading, hasFailed: status === 'failed', retry, refresh };
}
