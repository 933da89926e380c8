import type { CellarHierarchyNode, ChartCountRow } from '@/api/records/chart';

export type Bar = { content: string; count: number };
export type Slice = { x: string; y: number };

const MOST_GROUPS = 6;

const toBars = (rows: readonly ChartCountRow[]): Bar[] =>
  rows.filter(([label]) => label !== 'Unknown').map(([content, count]) => ({ content, count }));

/** The largest groups, the largest last: bars are stacked from the bottom up. */
export const getLargestGroups = (rows: readonly ChartCountRow[]) =>
  toBars(rows)
    .sort((a, b) => b.count - a.count)
    .slice(0, MOST_GROUPS)
    .reverse();

export const getDrinkingWindows = (rows: readonly ChartCountRow[]) =>
  toBars(rows)
    .filter(({ count }) => count > 0)
    .reverse();

export const getSlices = ({ Children }: CellarHierarchyNode): Slice[] =>
  (Children ?? []).map(({ Name, Cellared }) => ({ x: Name, y: Cellared }));
