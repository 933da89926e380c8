import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useLayoutEffect, useRef } from 'react';

import type { SectionListItem } from '../model/sections/sectionListModel';
import type { ViewMode } from './CollectionsWineCard';

type List = FlashListRef<SectionListItem>;

/** Until then the rows have their new heights. */
const LAYOUT_TIME_MS = 300;
/** As long as the way back to a row takes at most. */
const SCROLL_TIME_MS = 700;

/** Leaves room for the wine before and for the header that stays at the top. */
const COMPACT_OFFSET = 100;

/** A row that is partly hidden counts when it fills this much of the screen. */
const LEAST_SHARE = 0.2;

function findFirstRow(list: List): number {
  const index = list.getFirstVisibleIndex();
  const row = list.getLayout(index);
  if (!row) return index;
  const visible = row.y + row.height + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  return visible >= Math.min(row.height, LEAST_SHARE * list.getWindowSize().height) ? index : index + 1;
}

type Place = { contents?: string; viewMode: ViewMode };

/** Starts a list with other contents at its top, and finds the reader's row again when the cards change their height. */
export function useListPlace({ contents, viewMode }: Place) {
  const list = useRef<List>(null);
  const firstRow = useRef(0);
  const lastMode = useRef(viewMode);
  const isReturning = useRef(false);

  useLayoutEffect(() => {
    firstRow.current = 0;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [contents]);

  useEffect(() => {
    const index = firstRow.current;
    if (lastMode.current === viewMode) return;
    lastMode.current = viewMode;
    if (!index) return;

    isReturning.current = true;
    const arrive = () => {
      isReturning.current = false;
    };
    const viewOffset = viewMode === 'compact' ? -COMPACT_OFFSET : 0;
    const start = setTimeout(
      () => void list.current?.scrollToIndex({ index, animated: true, viewOffset }),
      LAYOUT_TIME_MS,
    );
    const end = setTimeout(arrive, LAYOUT_TIME_MS + SCROLL_TIME_MS);
    return () => {
      clearTimeout(start);
      clearTimeout(end);
      arrive();
    };
  }, [viewMode]);

  /** Tells whether the member has scrolled, not the list itself on its way back to a row. */
  const noteScroll = (): boolean => {
    if (isReturning.current || !list.current) return false;
    firstRow.current = findFirstRow(list.current);
    return true;
  };

  return { list, noteScroll };
}
