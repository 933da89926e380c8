/** Tells of the device's back key, or the browser's back button. True keeps the app where it is. Gives the way to stop. */
export type WatchBackKey = (onBack: () => boolean) => () => void;
