import { needed, number, record, rows, text, type Read } from '@/utils/answers/reading';

/** How many bottles lay in the cellar at a moment, in milliseconds since the epoch. */
const timePoint = record({ Date: needed(number), Cellared: needed(number) });
export type CellarTimePoint = Read<typeof timePoint>;
export const timePoints = rows(timePoint);

const group = record({ label: needed(text), count: needed(number) });
/** How many bottles are of one kind. */
export type ChartCount = Read<typeof group>;

/** Each comes as a label and a number: `["Syrah", 12]`. */
export const chartCounts = rows((row) => (Array.isArray(row) ? group({ label: row[0], count: row[1] }) : undefined));

/** Each level below has nodes of the same form. */
export const cellarHierarchy = record({ Children: rows(record({ Name: needed(text), Cellared: needed(number) })) });
export type CellarHierarchyNode = Read<typeof cellarHierarchy>;
