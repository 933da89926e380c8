import { uniqBy } from 'es-toolkit/array/uniqBy';
import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { FETCH_LIMIT, type SearchTab } from '@/constants/search';
import type { Status } from '@/constants/status';
import { selectSearchPressTabEvent } from '@/store/search/searchSelectors';
import { useAppSelector } from '@/store/store';
import { describeFailure } from '@/utils/describeFailure';

type SearchPage<Row> = {
  rows: Row[];
  /** How many came, with those that can't be read. */
  count: number;
  /** How many there are on all pages. */
  total?: number;
};

type PagedSearchOptions<Row> = {
  query: string;
  tab: SearchTab;
  getKey: (row: Row) => number;
  fetchPage: (offset: number) => Promise<SearchPage<Row>>;
};

type Found<Row> = { rows: Row[]; requestStatus: Status; isFirstRequestComplete: boolean };

/** What a tab finds for the text that it was opened with, page by page. */
export function usePagedSearch<Row>({ query, tab, getKey, fetchPage }: PagedSearchOptions<Row>) {
  const { track } = useMixpanel();
  const isTabPressed = useAppSelector(selectSearchPressTabEvent);
  // To the service an empty text means everything.
  const hasText = !!query.trim();
  const [found, setFound] = useState<Found<Row>>({
    rows: [],
    requestStatus: hasText ? 'loading' : 'succeeded',
    isFirstRequestComplete: !hasText,
  });
  const isOpen = useRef(false);
  // Read by lists, which ask again before they are drawn anew.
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

  /** Also asks once more for a page that has failed. */
  const fetchNextPage = async () => {
    if (next.current.isPending) return;
    next.current.isPending = true;
    setFound((held) => ({ ...held, requestStatus: 'loading' }));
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
      setFound((held) => ({
        // Whoever joined meanwhile has moved the others on to the next page.
        rows: uniqBy([...held.rows, ...rows], getKey),
        requestStatus: 'succeeded',
        isFirstRequestComplete: true,
      }));
      trackPage(total);
    } catch (error) {
      next.current.isPending = false;
      console.warn('Search results not loaded', describeFailure(error));
      setFound((held) => ({ ...held, requestStatus: 'failed' }));
    }
  };

  /** For the list's end. After a failure only the member asks again: a list at its end would do so without pause. */
  const onEndReached = () => {
    const { offset, received, total } = next.current;
    if (found.requestStatus === 'succeeded' && received >= FETCH_LIMIT && offset < total) void fetchNextPage();
  };

  /** Takes over what has become of the rows since they came. */
  const setRows = (rows: Row[]) => {
    // What is gone has moved all that follow up.
    next.current.offset -= found.rows.length - rows.length;
    setFound((held) => ({ ...held, rows }));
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
