/** Keeps what the keyboard focuses clear of a bar that lies over the lower end of all lists. */
export type KeepFocusAbove = (barHeight: number) => void;
