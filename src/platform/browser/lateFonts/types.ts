/** Runs the callback once the app has waited long enough for its text fonts. Returns the cancel function. */
export type OnFontTimeout = (run: () => void) => () => void;
