import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useLayoutEffect, useRef } from 'react';

import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';

import type { ViewMode } from './CollectionsWineCard';
import { findRow } from './listRows';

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

type Place = { rows: readonly SectionListItem[]; contents?: string; viewMode: ViewMode };

/**
 * Keeps the row that the reader looks at where it is, whatever changes above it. A list with other contents starts at
 * its top.
 */
export function useListPlace({ rows, contents, viewMode }: Place) {
  const list = useRef<List>(null);
  const place = useRef<{ index: number; row: SectionListItem; y: number; contents?: string }>(undefined);
  const lastMode = useRef(viewMode);
  const isReturning = useRef(false);

  const notePlace = () => {
    if (!list.current) return;
    const index = findFirstRow(list.current);
    const row = rows[index];
    const y = list.current.getLayout(index)?.y;
    const isAtTop = list.current.getAbsoluteLastScrollOffset() <= 0;
    place.current = isAtTop || !row || y === undefined ? undefined : { index, row, y, contents };
  };

  /** New bottles move the rows below them, and rows that were never drawn turn out higher or lower than expected. */
  const keepPlace = () => {
    const { current: last } = place;
    if (!last || !list.current || last.contents !== contents || isReturning.current) return;
    const index = findRow(rows, last.row, last.index);
    const y = list.current.getLayout(index)?.y;
    if (y === undefined) return;
    place.current = { ...last, index, y };
    const offset = list.current.getAbsoluteLastScrollOffset() + y - last.y;
    if (Math.abs(y - last.y) >= 1) list.current.scrollToOffset({ offset, animated: false });
  };

  useLayoutEffect(() => {
    place.current = undefined;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [contents]);

  useEffect(() => {
    if (lastMode.current === viewMode) return;
    lastMode.current = viewMode;
    const index = place.current?.index;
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
    notePlace();
    return !isReturning.current;
  };

  return { list, keepPlace, noteScroll };
}
