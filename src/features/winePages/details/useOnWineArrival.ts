import { useEffect, useEffectEvent } from 'react';

import type { Wine } from '@/api/records/wine';

/**
 * Runs once the wine is there. It is asked for until it has come, and by then the connection is back: what has failed
 * beside it can be asked for again.
 */
export function useOnWineArrival(wine: Wine | undefined, run: () => void) {
  const hasWine = wine !== undefined;
  const onArrival = useEffectEvent(run);
  useEffect(() => {
    if (hasWine) onArrival();
  }, [hasWine]);
}
