/** Watches the back key or the browser's back button; true keeps the screen. Returns the unsubscribe function. */
export type WatchBackKey = (onBack: () => boolean) => () => void;
