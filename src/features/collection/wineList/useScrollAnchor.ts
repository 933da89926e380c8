import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useLayoutEffect, useRef } from 'react';

import { useReduceMotion } from '@/platform/reduceMotion';
import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';

import type { ViewMode } from './CollectionsWineCard';
import { findRow } from './listRows';

type List = FlashListRef<SectionListItem>;

/** Time for the rows to get their new heights after a change of view mode. */
const LAYOUT_TIME_MS = 300;
/** Maximum duration of the animated scroll back to the anchor. */
const SCROLL_TIME_MS = 700;

/** Keeps a compact row below the sticky header, with the previous wine in view. */
const COMPACT_OFFSET = 100;

/** The share of the list's window that a row must fill to count as the topmost one while its top is out of view. */
const MIN_SHARE = 0.2;

/** Index of the topmost row that is visible enough to be read. */
function findFirstRow(list: List): number {
  const index = list.getFirstVisibleIndex();
  const row = list.getLayout(index);
  if (!row) return index;
  const visible = row.y + row.height + list.getFirstItemOffset() - list.getAbsoluteLastScrollOffset();
  return visible >= Math.min(row.height, MIN_SHARE * list.getWindowSize().height) ? index : index + 1;
}

type ScrollAnchorOptions = {
  rows: readonly SectionListItem[];
  contents?: string;
  viewMode: ViewMode;
  onJump?: (contentOffset: number) => void;
};

/**
 * Scroll anchoring: keeps the topmost visible row in place while rows above it are added, removed or resized. When
 * `contents` changes, the member has requested another list, which starts at its top.
 */
export function useScrollAnchor({ rows, contents, viewMode, onJump }: ScrollAnchorOptions) {
  const list = useRef<List>(null);
  const anchor = useRef<{ index: number; row: SectionListItem; y: number; contents?: string }>(undefined);
  const lastMode = useRef(viewMode);
  const animated = !useReduceMotion();
  /** Set while the list scrolls back to the anchor after a change of view mode. */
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
   * Runs after each layout, and scrolls by as much as the anchor has moved. It moves when bottles above it are added or
   * removed, and when a row there renders for the first time and its height differs from the estimate.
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

  /** Returns false while the list scrolls back to the anchor. */
  const handleScroll = (): boolean => {
    saveAnchor();
    if (isReturning.current && list.current) onJump?.(list.current.getAbsoluteLastScrollOffset());
    return !isReturning.current;
  };

  return { list, restoreAnchor, handleScroll };
}
