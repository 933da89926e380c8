import { required, number, record, rows, text, type Infer } from '@/utils/parsing/schema';

/** Number of bottles in the cellar at a point in time. `Date` is in milliseconds since the epoch. */
const timePoint = record({ Date: required(number), Cellared: required(number) });
export type CellarTimePoint = Infer<typeof timePoint>;
export const timePoints = rows(timePoint);

const group = record({ label: required(text), count: required(number) });
export type ChartCount = Infer<typeof group>;

/** Comes as pairs of label and number: `["Syrah", 12]`. */
export const chartCounts = rows((row) => (Array.isArray(row) ? group({ label: row[0], count: row[1] }) : undefined));

/** Only the first level. Deeper ones have the same shape. */
export const cellarHierarchy = record({ Children: rows(record({ Name: required(text), Cellared: required(number) })) });
export type CellarHierarchyNode = Infer<typeof cellarHierarchy>;
