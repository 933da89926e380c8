import { useEffect, useState } from 'react';

const SETTLING_TIME_MS = 120;

/** Gives the address of a row's photo once the row stays. Rows that fly past would only load photos for nobody. */
export function useSettledUri(uri: string | undefined): string | undefined {
  const [settled, setSettled] = useState(uri);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(uri), SETTLING_TIME_MS);
    return () => clearTimeout(timer);
  }, [uri]);

  return settled === uri ? uri : undefined;
}
