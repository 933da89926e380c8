/** Makes everything ready that formatting for a locale needs; may be called again for each new locale. */
export type PrepareIntl = (locale: string) => Promise<void>;
