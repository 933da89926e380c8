import { useCallback } from 'react';

import { getWinesDates } from '@/api/memberWine';
import type { DrinkDateEntry } from '@/api/records/wine';
import { useFetch } from '@/store/useFetch';

function readWindows({ MY, QV, ...pro }: Record<string, DrinkDateEntry>) {
  // An empty one tells that there is none, which nobody knows without an answer.
  return { my: MY, community: QV?.Source === 'Community Dates' ? QV : {}, pro };
}

/** The years between which the community and the critics would drink a wine. */
export function useWineDrinkingWindow(iWine: number) {
  const load = useCallback(async () => readWindows((await getWinesDates(iWine)).DrinkDates), [iWine]);
  const { data, isLoading, hasFailed, retry } = useFetch(load);
  return { loading: isLoading, hasFailed, retry, drinkingWindows: data };
}
