import { useCallback, useEffect, useState } from 'react';

/**
 * Loads something as a screen opens, and tells how that went for this screen: a status in the store is that of the latest
 * request, whoever made it. `load` gives whether anything has come, never rejects, and must stay the same function.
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
