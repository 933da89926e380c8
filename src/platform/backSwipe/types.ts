/** Calls `onSwipe` when a swipe from the edge would close the current screen. True keeps it. */
export type UseBackSwipe = (onSwipe: () => boolean) => void;
