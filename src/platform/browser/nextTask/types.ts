/** Runs it once the current event has been dealt with. */
export type RunNext = (run: () => unknown) => void;
