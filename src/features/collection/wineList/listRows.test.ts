import type { SectionListItem } from '@/store/collection/model/sections/sectionListModel';
import type { CollectionWine } from '@/store/collection/model/wines/collectionWine';

import { findRow, getHeaderIndices, getRowKind, needsSeparator } from './listRows';

const wine = (itemId: string) => ({ itemId }) as CollectionWine;
const rows: SectionListItem[] = ['', wine('1'), 'B', { label: 'Bin' }, wine('2'), wine('3')];

it('distinguishes the kinds of rows, also of empty headers', () => {
  expect(rows.map(getRowKind)).toEqual(['nothing', 'wineItem', 'sectionHeader', 'subHeader', 'wineItem', 'wineItem']);
  expect(getHeaderIndices(rows)).toEqual([0, 2]);
});

it('separates cards, beside headers only on tablets in landscape', () => {
  const separated = (isTabletLandscape: boolean) =>
    rows.slice(1).map((next, index) => needsSeparator(rows[index]!, next, isTabletLandscape));
  expect(separated(false)).toEqual([false, false, false, false, true]);
  expect(separated(true)).toEqual([true, true, false, true, true]);
});

it('finds a card that was reloaded or has moved', () => {
  expect(findRow(rows, wine('2'), 4)).toBe(4);
  expect(findRow(rows, wine('3'), 1)).toBe(5);
  expect(findRow(rows, wine('4'), 2)).toBe(-1);
});
