import { useEffect, useState } from 'react';

import type { Wine } from '@/api/records/wine';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

const NOT_FOUND = 404;

type WineToFetch = {
  iWine?: number;
  /** What the store holds. */
  wine?: Wine;
  /** Fetches until one answer has come also when the wine is held already. */
  shouldAlwaysFetch?: boolean;
};

const NO_FETCHES = { hasFetched: false, misses: 0, isGone: false };

/** Fetches the wine when it is missing. After an answer without a wine it waits, longer each time. */
export function useAsyncFetchWine({ iWine, wine, shouldAlwaysFetch = false }: WineToFetch) {
  const dispatch = useAppDispatch();
  const runWhileFocused = useRunWhileFocused();
  const [loading, setLoading] = useState(false);
  const [fetches, setFetches] = useState({ iWine, ...NO_FETCHES });
  const { hasFetched, misses, isGone: isUnknown } = fetches.iWine === iWine ? fetches : NO_FETCHES;

  const isMissing = wine?.iWine !== iWine;
  /** An answer to this hook has brought the wine. */
  const hasLoaded = hasFetched && !misses;
  const isNeeded = isMissing || (shouldAlwaysFetch && !hasLoaded);
  /** An odd link may name it. */
  const isNone = iWine === 0;
  /** The service knows no such wine. */
  const isGone = isNone || isUnknown;

  useEffect(() => {
    if (!iWine || !isNeeded || isGone || loading) return;

    const fetch = async () => {
      setLoading(true);
      const outcome = await dispatch(fetchWineByIdThunk(iWine));
      const hasWine = fetchWineByIdThunk.fulfilled.match(outcome);
      const isAbsent = fetchWineByIdThunk.rejected.match(outcome) && outcome.error.status === NOT_FOUND;
      setFetches({ iWine, hasFetched: true, misses: hasWine ? 0 : misses + 1, isGone: isAbsent });
      setLoading(false);
    };
    if (!misses) {
      void fetch();
      return;
    }
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** (misses - 1), LONGEST_PAUSE_MS);
    // Nobody waits for the wine of a covered screen.
    return runWhileFocused(() => {
      const timer = setTimeout(() => void fetch(), pause);
      return () => clearTimeout(timer);
    });
  }, [dispatch, iWine, isGone, isNeeded, loading, misses, runWhileFocused]);

  /** Begins anew, at once and in sight. */
  const retry = () => setFetches({ iWine, ...NO_FETCHES });

  return {
    // What is held is shown, and can be worked on, while it is asked for again.
    loading: loading && (isMissing || !hasFetched),
    hasFetched: hasFetched || isNone,
    hasLoaded,
    isGone,
    retry,
  };
}
