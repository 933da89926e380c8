import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

export const isHeader = (row: SectionListItem): row is string => typeof row === 'string';
export const isWine = (row: SectionListItem): row is CollectionWine => typeof row === 'object' && 'itemId' in row;

/** Rows of one kind take over each other's views. Those that draw nothing are a kind of their own, or cards would go. */
export function getRowKind(row: SectionListItem) {
  if (isHeader(row)) return row ? 'sectionHeader' : 'nothing';
  if (isWine(row)) return 'wineItem';
  return row.label ? 'subHeader' : 'nothing';
}

const isSameRow = (a: SectionListItem | undefined, b: SectionListItem) =>
  a === b || (a !== undefined && isWine(a) && isWine(b) && a.itemId === b.itemId);

/** Where a row stands now that was at `lastIndex`; -1 when it has gone. */
export const findRow = (rows: readonly SectionListItem[], row: SectionListItem, lastIndex: number) =>
  isSameRow(rows[lastIndex], row) ? lastIndex : rows.findIndex((other) => isSameRow(other, row));

export const getHeaderIndices = (rows: readonly SectionListItem[]) =>
  rows.flatMap((row, index) => (isHeader(row) ? index : []));

/** Cards stand apart from each other and from a header; beside sub-headers only where they don't run edge to edge. */
export function needsSeparator(row: SectionListItem, next: SectionListItem, isTabletLandscape: boolean): boolean {
  if (isWine(next)) return isWine(row) || isHeader(row) || isTabletLandscape;
  return isTabletLandscape && isWine(row) && isHeader(next);
}
