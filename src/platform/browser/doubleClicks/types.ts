/** Once, at the start: the second of two quick presses never reaches what the first one has opened or brought there. */
export type HoldBackDoubleClicks = () => void;
