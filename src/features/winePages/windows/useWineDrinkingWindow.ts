import { useEffect, useState } from 'react';

import { getWinesDates } from '@/api/memberWine';
import type { DrinkDateEntry } from '@/api/records/wine';
import { describeFailure } from '@/utils/describeFailure';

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
  const [held, setHeld] = useState<{ iWine?: number; windows: DrinkingWindows }>({ windows: {} });
  /** Whose request has ended, with or without an answer. */
  const [askedWine, setAskedWine] = useState<number>();

  useEffect(() => {
    let isCurrent = true;
    const load = async () => {
      try {
        const answer = await getWinesDates(iWine);
        if (isCurrent) setHeld({ iWine, windows: readWindows(answer?.DrinkDates) });
      } catch (failure) {
        console.warn('Drinking windows not loaded', describeFailure(failure));
      }
      if (isCurrent) setAskedWine(iWine);
    };
    void load();
    return () => {
      isCurrent = false;
    };
  }, [iWine]);

  return { loading: askedWine !== iWine, drinkingWindows: held.iWine === iWine ? held.windows : NO_WINDOWS };
}
