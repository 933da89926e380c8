import { useCallback, useEffect, useState } from 'react';

import { describeError } from '@/utils/describeError';

type Load<Data> = () => Promise<Data>;

type Outcome<Data> = { load: Load<Data>; attempt: number; data?: Data; hasFailed: boolean };

/**
 * Fetches data for one screen, without the store. The last response stays during a refetch, and if that fails. `load`
 * must be stable: a new function is a new request, and clears the last response.
 */
export function useFetch<Data>(load: Load<Data>) {
  const [attempt, setAttempt] = useState(0);
  const [latest, setLatest] = useState<Outcome<Data>>();

  useEffect(() => {
    let isCurrent = true;
    const run = async () => {
      try {
        const data = await load();
        if (isCurrent) setLatest({ load, attempt, data, hasFailed: false });
      } catch (error) {
        console.warn('Not loaded', describeError(error));
        if (isCurrent)
          setLatest((previous) => ({ ...(previous?.load === load && previous), load, attempt, hasFailed: true }));
      }
    };
    void run();
    return () => {
      isCurrent = false;
    };
  }, [attempt, load]);

  const outcome = latest?.load === load ? latest : undefined;
  const isLoading = outcome?.attempt !== attempt;
  const retry = useCallback(() => setAttempt((last) => last + 1), []);
  return { data: outcome?.data, isLoading, hasFailed: !isLoading && outcome.hasFailed, retry };
}
