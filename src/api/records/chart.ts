/** How many bottles lay in the cellar at a moment, in milliseconds since the epoch. */
export type CellarTimePoint = { Date: number; Cellared: number };

export type ChartCountRow = [label: string, count: number];

/** Each level below has nodes of the same form. */
export type CellarHierarchyNode = { Children?: ({ Name: string; Cellared: number } | null)[] };
