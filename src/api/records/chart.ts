import { needed, number, record, rows, text, type Read } from '@/utils/answers/reading';

/** Number of bottles in the cellar at a point in time. `Date` is in milliseconds since the epoch. */
const timePoint = record({ Date: needed(number), Cellared: needed(number) });
export type CellarTimePoint = Read<typeof timePoint>;
export const timePoints = rows(timePoint);

const group = record({ label: needed(text), count: needed(number) });
export type ChartCount = Read<typeof group>;

/** Comes as pairs of label and number: `["Syrah", 12]`. */
export const chartCounts = rows((row) => (Array.isArray(row) ? group({ label: row[0], count: row[1] }) : undefined));

/** Only the first level. Deeper ones have the same shape. */
export const cellarHierarchy = record({ Children: rows(record({ Name: needed(text), Cellared: needed(number) })) });
export type CellarHierarchyNode = Read<typeof cellarHierarchy>;
