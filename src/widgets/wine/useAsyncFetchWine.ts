import { useEffect, useState } from 'react';

import type { Wine } from '@/api/records/wine';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';

const FIRST_PAUSE_MS = 1000;
const MAX_PAUSE_MS = 30_000;

const NOT_FOUND = 404;

type WineToFetch = {
  iWine?: number;
  wine?: Wine;
  /** Also fetches a cached wine, until one request has succeeded. */
  shouldAlwaysFetch?: boolean;
};

const NO_FETCHES = { hasFetched: false, failures: 0, isNotFound: false };

/** Fetches the wine if it is missing. Retries failures other than 404 with exponential backoff. */
export function useAsyncFetchWine({ iWine, wine, shouldAlwaysFetch = false }: WineToFetch) {
  const dispatch = useAppDispatch();
  const runWhileFocused = useRunWhileFocused();
  const [loading, setLoading] = useState(false);
  const [fetches, setFetches] = useState({ iWine, ...NO_FETCHES });
  const { hasFetched, failures, isNotFound: isUnknown } = fetches.iWine === iWine ? fetches : NO_FETCHES;

  const isMissing = wine?.iWine !== iWine;
  /** A request of this hook has returned the wine. */
  const hasLoaded = hasFetched && !failures;
  const isNeeded = isMissing || (shouldAlwaysFetch && !hasLoaded);
  /** Malformed links may contain the id 0. */
  const isNone = iWine === 0;
  /** The service has no such wine. */
  const isNotFound = isNone || isUnknown;

  useEffect(() => {
    if (!iWine || !isNeeded || isNotFound || loading) return;

    const fetch = async () => {
      setLoading(true);
      const outcome = await dispatch(fetchWineByIdThunk(iWine));
      // The service may return another wine, such as the one this was merged into. That counts as a failure: otherwise
      // it would be refetched without a pause.
      const hasWine = fetchWineByIdThunk.fulfilled.match(outcome) && outcome.payload.iWine === iWine;
      const isAbsent = fetchWineByIdThunk.rejected.match(outcome) && outcome.error.status === NOT_FOUND;
      setFetches({ iWine, hasFetched: true, failures: hasWine ? 0 : failures + 1, isNotFound: isAbsent });
      setLoading(false);
    };
    if (!failures) {
      void fetch();
      return;
    }
    const pause = Math.min(FIRST_PAUSE_MS * 2 ** (failures - 1), MAX_PAUSE_MS);
    // Retries only while the screen is focused.
    return runWhileFocused(() => {
      const timer = setTimeout(() => void fetch(), pause);
      return () => clearTimeout(timer);
    });
  }, [dispatch, iWine, isNotFound, isNeeded, loading, failures, runWhileFocused]);

  /** Resets the backoff, so that the wine is fetched immediately and shown as loading. */
  const retry = () => setFetches({ iWine, ...NO_FETCHES });

  return {
    // A cached wine stays visible and usable during retries.
    loading: loading && (isMissing || !hasFetched),
    hasFetched: hasFetched || isNone,
    hasLoaded,
    isNotFound,
    retry,
  };
}
