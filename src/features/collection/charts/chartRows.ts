import type { CellarHierarchyNode, CellarTimePoint, ChartCountRow } from '@/api/records/chart';
import { readNumber, readText } from '@/utils/answers/readValue';

export type Bar = { content: string; count: number };
export type Slice = { x: string; y: number };

const MOST_GROUPS = 6;

type Rows = readonly (ChartCountRow | null)[];

/** A row that lacks its name or its number is left out, and the others are drawn. */
const readRows = (rows: Rows): Bar[] =>
  rows.flatMap((row) => {
    const content = readText(row?.[0]);
    const count = readNumber(row?.[1]);
    return content === undefined || count === undefined ? [] : { content, count };
  });

const toBars = (rows: Rows) => readRows(rows).filter(({ content }) => content !== 'Unknown');

/** The largest groups, the largest last: bars are stacked from the bottom up. */
export const getLargestGroups = (rows: Rows) =>
  toBars(rows)
    .sort((a, b) => b.count - a.count)
    .slice(0, MOST_GROUPS)
    .reverse();

export const getDrinkingWindows = (rows: Rows) =>
  toBars(rows)
    .filter(({ count }) => count > 0)
    .reverse();

export const getSlices = ({ Children }: CellarHierarchyNode): Slice[] =>
  readRows((Children ?? []).map((node) => node && [node.Name, node.Cellared])).map(({ content, count }) => ({
    x: content,
    y: count,
  }));

export const getPoints = (points: readonly (CellarTimePoint | null)[]) =>
  points.flatMap((point) => {
    const x = readNumber(point?.Date);
    const y = readNumber(point?.Cellared);
    return x === undefined || y === undefined ? [] : { x, y };
  });
