/** Keeps what the keyboard focuses clear of a bar that lies over the lower end of all lists. */
export type SetScrollPadding = (barHeight: number) => void;

/** The style of something whose lists have another bar over their lower end, or none. */
export type GetScrollPadding = (barHeight: number) => object | undefined;
