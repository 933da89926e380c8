import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useLayoutEffect, useRef } from 'react';

import { useReduceMotion } from '@/platform/reduceMotion';
import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';

import type { ViewMode } from './CollectionsWineCard';
import { findRow } from './listRows';

type List = FlashListRef<SectionListItem>;

/** How long the rows take to get their new heights after a change of the view. */
const LAYOUT_TIME_MS = 300;
/** How long the animated way back to the reader's row takes at most. */
const SCROLL_TIME_MS = 700;

/** Keeps a compact row clear of the header that sticks to the top, with the wine before it in sight. */
const COMPACT_OFFSET = 100;

/** The share of the screen that a row must fill to be the one that is read while its top is out of sight. */
const LEAST_SHARE = 0.2;

/** The topmost row that the member can be reading. */
function findFirstRow(list: List): number {
  const index = list.getFirstVisibleIndex();
  const row = list.getLayout(index);
  if (!row) return index;
  const visible = row.y + row.height + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  return visible >= Math.min(row.height, LEAST_SHARE * list.getWindowSize().height) ? index : index + 1;
}

type ScrollAnchorOptions = {
  rows: readonly SectionListItem[];
  contents?: string;
  viewMode: ViewMode;
  onJump?: (contentOffset: number) => void;
};

/**
 * Remembers the topmost row in sight and keeps it where it is on the screen while rows above it come, go or change
 * their height. When `contents` changes, the member has asked for another list, and that one starts at its top.
 */
export function useScrollAnchor({ rows, contents, viewMode, onJump }: ScrollAnchorOptions) {
  const list = useRef<List>(null);
  const anchor = useRef<{ index: number; row: SectionListItem; y: number; contents?: string }>(undefined);
  const lastMode = useRef(viewMode);
  const animated = !useReduceMotion();
  /** The list scrolls by itself to the row that was read before the view changed. */
  const isReturning = useRef(false);

  const saveAnchor = () => {
    if (!list.current) return;
    const index = findFirstRow(list.current);
    const row = rows[index];
    const y = list.current.getLayout(index)?.y;
    const isAtTop = list.current.getAbsoluteLastScrollOffset() <= 0;
    anchor.current = isAtTop || !row || y === undefined ? undefined : { index, row, y, contents };
  };

  /**
   * Runs after each layout: when the remembered row has moved, scrolls by as much. It moves when bottles are added or
   * removed above it, and when a row there is drawn for the first time and is not as high as the list had estimated.
   */
  const restoreAnchor = () => {
    const { current: last } = anchor;
    if (!last || !list.current || last.contents !== contents || isReturning.current) return;
    const index = findRow(rows, last.row, last.index);
    const y = list.current.getLayout(index)?.y;
    if (y === undefined) return;
    anchor.current = { ...last, index, y };
    const offset = list.current.getAbsoluteLastScrollOffset() + y - last.y;
    if (Math.abs(y - last.y) < 1) return;
    list.current.scrollToOffset({ offset, animated: false });
    onJump?.(offset);
  };

  useLayoutEffect(() => {
    anchor.current = undefined;
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [contents]);

  useEffect(() => {
    if (lastMode.current === viewMode) return;
    lastMode.current = viewMode;
    const index = anchor.current?.index;
    if (!index) return;

    isReturning.current = true;
    const finish = () => {
      isReturning.current = false;
    };
    const viewOffset = viewMode === 'compact' ? -COMPACT_OFFSET : 0;
    const start = setTimeout(() => void list.current?.scrollToIndex({ index, animated, viewOffset }), LAYOUT_TIME_MS);
    const end = setTimeout(finish, LAYOUT_TIME_MS + SCROLL_TIME_MS);
    return () => {
      clearTimeout(start);
      clearTimeout(end);
      finish();
    };
  }, [animated, viewMode]);

  /** Answers whether it was the member who scrolled, and not the list by itself. */
  const handleScroll = (): boolean => {
    saveAnchor();
    if (isReturning.current && list.current) onJump?.(list.current.getAbsoluteLastScrollOffset());
    return !isReturning.current;
  };

  return { list, restoreAnchor, handleScroll };
}
