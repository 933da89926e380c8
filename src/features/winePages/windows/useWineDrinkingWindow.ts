import { useCallback } from 'react';

import { getWinesDates } from '@/api/memberWine';
import type { DrinkDateEntry } from '@/api/records/wine';
import { useAnswer } from '@/store/useAnswer';

export type DrinkingWindows = {
  my?: DrinkDateEntry;
  community?: DrinkDateEntry;
  /** By the key of the publication. */
  pro?: Record<string, DrinkDateEntry>;
};

const NO_WINDOWS: DrinkingWindows = {};

function readWindows(dates: Record<string, DrinkDateEntry> | null | undefined): DrinkingWindows {
  const { MY, QV, ...pro } = dates ?? {};
  return {
    ...(MY && { my: MY }),
    ...(QV?.Source === 'Community Dates' && { community: QV }),
    pro,
  };
}

/** The years between which the community and the critics would drink a wine. */
export function useWineDrinkingWindow(iWine: number) {
  const load = useCallback(async () => readWindows((await getWinesDates(iWine))?.DrinkDates), [iWine]);
  const { answer = NO_WINDOWS, isLoading } = useAnswer(load);
  return { loading: isLoading, drinkingWindows: answer };
}
