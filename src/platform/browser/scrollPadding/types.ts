/** Keeps elements focused by keyboard above a bar that covers the bottom of all lists. */
export type SetScrollPadding = (barHeight: number) => void;

/** Style for a container whose lists have a different bar at the bottom, or no bar. */
export type GetScrollPadding = (barHeight: number) => object | undefined;
