/** Runs once the app has waited long enough for the fonts of its texts. Gives the way to stop. */
export type GiveUpOnFonts = (run: () => void) => () => void;

/** Brings those of these fonts, named by their families, whose files were lost on the way. */
export type BringLostFonts = (fonts: Record<string, number>) => void;
