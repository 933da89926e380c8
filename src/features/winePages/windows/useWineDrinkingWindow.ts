import { useCallback } from 'react';

import { getWinesDates } from '@/api/memberWine';
import type { DrinkDateEntry } from '@/api/records/wine';
import { useFetch } from '@/store/useFetch';

function readWindows({ MY, QV, ...pro }: Record<string, DrinkDateEntry>) {
  // `{}` if the community has no window: `undefined` would mean that the windows haven't loaded.
  return { my: MY, community: QV?.Source === 'Community Dates' ? QV : {}, pro };
}

export function useWineDrinkingWindow(iWine: number) {
  const load = useCallback(async () => readWindows((await getWinesDates(iWine)).DrinkDates), [iWine]);
  const { data, isLoading, hasFailed, retry } = useFetch(load);
  return { loading: isLoading, hasFailed, retry, drinkingWindows: data };
}
