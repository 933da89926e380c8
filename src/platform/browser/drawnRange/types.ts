/** Once, before the first list: as long lists scroll, rows come and go a few at a time. */
export type DrawRowsInSteps = () => void;
