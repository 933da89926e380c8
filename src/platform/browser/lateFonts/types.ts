/** Runs once the app has waited long enough for the fonts of its texts. Gives the way to stop. */
export type OnFontTimeout = (run: () => void) => () => void;
