import { useEffect, useEffectEvent } from 'react';

/**
 * Runs once the service has sent the wine. It is asked for until then, and by then the connection is back: what has failed
 * beside it can be asked for again.
 */
export function useOnWineLoaded(hasLoaded: boolean, run: () => void) {
  const onArrival = useEffectEvent(run);
  useEffect(() => {
    if (hasLoaded) onArrival();
  }, [hasLoaded]);
}
