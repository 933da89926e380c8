import { useCallback, useEffect, useState } from 'react';

import { describeFailure } from '@/utils/describeFailure';

type Load<Answer> = () => Promise<Answer>;

type Outcome<Answer> = { load: Load<Answer>; attempt: number; data?: Answer; hasFailed: boolean };

/**
 * Fetches data for one screen, without the store. The last response stays during a refetch, and if that fails. `load`
 * must be stable: a new function is a new request, and clears the last response.
 */
export function useFetch<Answer>(load: Load<Answer>) {
  const [attempt, setAttempt] = useState(0);
  const [latest, setLatest] = useState<Outcome<Answer>>();

  useEffect(() => {
    let isCurrent = true;
    const run = async () => {
      try {
        const data = await load();
        if (isCurrent) setLatest({ load, attempt, data, hasFailed: false });
      } catch (failure) {
        console.warn('Not loaded', describeFailure(failure));
        if (isCurrent) setLatest((held) => ({ ...(held?.load === load && held), load, attempt, hasFailed: true }));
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
