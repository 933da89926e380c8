import { useEffect, useEffectEvent } from 'react';

/**
 * Runs a callback once the wine has loaded. The wine's request is retried automatically: when it succeeds, the
 * connection works again, and the callback can retry other requests that failed.
 */
export function useOnWineLoaded(hasLoaded: boolean, run: () => void) {
  const onArrival = useEffectEvent(run);
  useEffect(() => {
    if (hasLoaded) onArrival();
  }, [hasLoaded]);
}
