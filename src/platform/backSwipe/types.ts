/** Tells of a swipe from the edge that would take the current screen away. True keeps it. */
export type UseBackSwipe = (onSwipe: () => boolean) => void;
