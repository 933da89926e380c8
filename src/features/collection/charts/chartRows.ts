import type { CellarHierarchyNode, CellarTimePoint, ChartCount } from '@/api/records/chart';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

export type Bar = { content: string; count: number };
export type Slice = { x: string; y: number };

const MAX_GROUPS = 6;

const toBars = (groups: readonly ChartCount[]): Bar[] =>
  groups
    .filter(({ label }) => label !== 'Unknown')
    .map(({ label, count }) => ({ content: decodeHtmlEntities(label), count }));

/** The largest groups, in ascending order: the chart stacks bars from the bottom up. */
export const getLargestGroups = (groups: readonly ChartCount[]) =>
  toBars(groups)
    .sort((a, b) => b.count - a.count)
    .slice(0, MAX_GROUPS)
    .reverse();

export const getDrinkingWindows = (groups: readonly ChartCount[]) =>
  toBars(groups)
    .filter(({ count }) => count > 0)
    .reverse();

export const getSlices = ({ Children = [] }: CellarHierarchyNode): Slice[] =>
  Children.map(({ Name, Cellared }) => ({ x: decodeHtmlEntities(Name), y: Cellared }));

export const getPoints = (points: readonly CellarTimePoint[]) => points.map(({ Date: x, Cellared: y }) => ({ x, y }));
