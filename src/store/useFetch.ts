import { useCallback, useEffect, useState } from 'react';

import { describeFailure } from '@/utils/describeFailure';

type Load<Answer> = () => Promise<Answer>;

/** How the latest request of one `load` has ended. */
type Outcome<Answer> = { load: Load<Answer>; attempt: number; data?: Answer; hasFailed: boolean };

/**
 * Asks for what one screen shows and the store doesn't hold. The answer stays while it is asked for again, and when that
 * fails. `load` must stay the same function: another one is another question, and takes the earlier answer away.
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
