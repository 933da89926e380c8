import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';

import { getWinesValuation } from '@/api/memberWine';
import type { Wine } from '@/api/records/wine';
import { ROUTES } from '@/constants/routes';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { selectPreviousRoute } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';

import { useTryCatch } from './useTryCatch';

/** The screens on which the member changes values. */
const VALUE_SCREENS: readonly string[] = [ROUTES.VALUATION, ROUTES.EDIT_YOUR_VALUE_SHEET];

/** The wine's valuations. Refetched whenever `wine` changes, and when the member returns from editing them. */
export function useValuationsOfWine(wine: Wine | undefined) {
  const runWhileFocused = useRunWhileFocused();
  const isAfterChange = useAppSelector((state) => VALUE_SCREENS.includes(selectPreviousRoute(state)));
  const hasWine = Boolean(wine);

  const load = useCallback(async () => {
    if (!wine) throw new Error('Wine not found');
    return getWinesValuation(wine.iWine);
  }, [wine]);
  const { data, error, loading, refetch } = useTryCatch(load, undefined, hasWine);

  // Keeps the latest data if a refetch fails.
  const [latest, setLatest] = useState(data);
  if (data && data !== latest) setLatest(data);

  // A response in flight may be older than the change.
  const isOutdated = useRef(false);
  const refetchValuations = () => {
    if (loading) isOutdated.current = true;
    else void refetch();
  };

  const reload = useEffectEvent(refetchValuations);
  useEffect(
    () => (isAfterChange && hasWine ? runWhileFocused(() => reload()) : undefined),
    [hasWine, isAfterChange, runWhileFocused],
  );

  const reloadIfOutdated = useEffectEvent(() => {
    if (!isOutdated.current) return;
    isOutdated.current = false;
    void refetch();
  });
  useEffect(() => {
    if (!loading) reloadIfOutdated();
  }, [loading]);

  return {
    valuations: data ?? latest,
    valuationsError: error,
    // Also true before the first request.
    valuationsLoading: loading || (!data && !error),
    refetchValuations,
  };
}
