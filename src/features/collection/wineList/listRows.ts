import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

export const isHeader = (row: SectionListItem): row is string => typeof row === 'string';
export const isWine = (row: SectionListItem): row is CollectionWine => typeof row === 'object' && 'itemId' in row;

/** The list recycles views within a kind. Empty headers have their own, or they would unmount the content of others. */
export function getRowKind(row: SectionListItem) {
  if (isHeader(row)) return row ? 'sectionHeader' : 'nothing';
  if (isWine(row)) return 'wineItem';
  return 'subHeader';
}

const isSameRow = (a: SectionListItem | undefined, b: SectionListItem) =>
  a === b || (a !== undefined && isWine(a) && isWine(b) && a.itemId === b.itemId);

/** The current index of a row that was at `lastIndex`, or -1 if it is gone. */
export const findRow = (rows: readonly SectionListItem[], row: SectionListItem, lastIndex: number) =>
  isSameRow(rows[lastIndex], row) ? lastIndex : rows.findIndex((other) => isSameRow(other, row));

export const getHeaderIndices = (rows: readonly SectionListItem[]) =>
  rows.flatMap((row, index) => (isHeader(row) ? index : []));

/**
 * Separates cards from each other. On tablets in landscape, where cards don't run edge to edge, also from the header or
 * sub-header above and the header below.
 */
export function needsSeparator(row: SectionListItem, next: SectionListItem, isTabletLandscape: boolean): boolean {
  if (isWine(next)) return isWine(row) || isTabletLandscape;
  return isTabletLandscape && isWine(row) && isHeader(next);
}
