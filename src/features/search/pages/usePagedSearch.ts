import { uniqBy } from 'es-toolkit/array/uniqBy';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { FETCH_LIMIT, type SearchTab } from '@/constants/search';
import type { Status } from '@/constants/status';
import { selectSearchPressTabEvent } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { describeError } from '@/utils/describeError';

type SearchPage<Row> = {
  rows: Row[];
  /** Number of received rows, including malformed ones. */
  count: number;
  /** Number of rows on all pages. */
  total?: number;
};

type PagedSearchOptions<Row> = {
  query: string;
  tab: SearchTab;
  getKey: (row: Row) => number;
  fetchPage: (offset: number) => Promise<SearchPage<Row>>;
};

type Found<Row> = { rows: Row[]; requestStatus: Status; isFirstRequestComplete: boolean };

/** Paged results for the text that the tab was opened with. */
export function usePagedSearch<Row>({ query, tab, getKey, fetchPage }: PagedSearchOptions<Row>) {
  const { track } = useMixpanel();
  const isTabPressed = useAppSelector(selectSearchPressTabEvent);
  // For an empty text the service would return everything.
  const hasText = !!query.trim();
  const [found, setFound] = useState<Found<Row>>({
    rows: [],
    requestStatus: hasText ? 'loading' : 'succeeded',
    isFirstRequestComplete: !hasText,
  });
  const isOpen = useRef(false);
  // A ref, because lists request the next page again before they re-render.
  const next = useRef({ offset: 0, received: 0, total: 0, isPending: false });

  const trackPage = (results: number | undefined) =>
    isTabPressed
      ? track(EVENTS.PRESS_TAB, {
          action: ACTIONS.PRESS,
          entity: ENTITY.TAB,
          category: CATEGORIES.SEARCH,
          screen_name: ROUTES.SEARCH_SCREEN,
          label: tab,
          query,
          results,
        })
      : track(EVENTS.VIEW_SEARCH_RESULT, {
          action: ACTIONS.VIEW,
          entity: ENTITY.SCREEN,
          category: CATEGORIES.SEARCH,
          screen_name: ROUTES.SEARCH_SCREEN,
          tab,
          query,
          results,
        });

  /** Also retries a failed page. */
  const fetchNextPage = async () => {
    if (next.current.isPending) return;
    next.current.isPending = true;
    setFound((current) => ({ ...current, requestStatus: 'loading' }));
    const { offset, received } = next.current;
    try {
      const { rows, count, total } = await fetchPage(offset);
      next.current = {
        offset: offset + FETCH_LIMIT,
        received: received + count,
        total: total ?? FETCH_LIMIT,
        isPending: false,
      };
      if (!isOpen.current) return;
      setFound((current) => ({
        // Dedupes: rows that were added since the last page have moved others to this one.
        rows: uniqBy([...current.rows, ...rows], getKey),
        requestStatus: 'succeeded',
        isFirstRequestComplete: true,
      }));
      trackPage(total);
    } catch (error) {
      next.current.isPending = false;
      console.warn('Search results not loaded', describeError(error));
      setFound((current) => ({ ...current, requestStatus: 'failed' }));
    }
  };

  /** No-op after a failure, until the member retries: a list at its end would retry in a loop. */
  const onEndReached = () => {
    const { offset, received, total } = next.current;
    if (found.requestStatus === 'succeeded' && received >= FETCH_LIMIT && offset < total) void fetchNextPage();
  };

  /** Adopts changes and deletions since the rows were loaded. */
  const setRows = (rows: Row[]) => {
    // Deleted rows have moved the following ones up.
    next.current.offset -= found.rows.length - rows.length;
    setFound((current) => ({ ...current, rows }));
  };

  const begin = useEffectEvent(() => {
    if (hasText) void fetchNextPage();
  });
  useEffect(() => {
    isOpen.current = true;
    begin();
    return () => {
      isOpen.current = false;
    };
  }, []);

  return { ...found, setRows, fetchNextPage, onEndReached };
}
