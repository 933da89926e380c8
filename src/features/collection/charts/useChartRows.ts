import { useEffect, useState } from 'react';

import { describeFailure } from '@/utils/describeFailure';

/** Loads the rows of a chart, again for each new `load`; an answer to an earlier one is dropped. No rows after a failure. */
export function useChartRows<Row>(load: () => Promise<Row[]>) {
  const [shown, setShown] = useState<{ load: typeof load; rows: Row[] }>();

  useEffect(() => {
    let isAwaited = true;
    const show = (rows: Row[]) => {
      if (isAwaited) setShown({ load, rows });
    };
    load().then(show, (failure) => {
      console.warn('A chart has no data', describeFailure(failure));
      show([]);
    });
    return () => {
      isAwaited = false;
    };
  }, [load]);

  return { rows: shown?.rows ?? [], isLoading: shown?.load !== load };
}
