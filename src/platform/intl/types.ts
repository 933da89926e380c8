/** Loads all that formatting for a locale needs. May be called again for each new locale. */
export type PrepareIntl = (locale: string) => Promise<void>;
