/** Stands where nobody knows how many bottles there are. */
export const UNKNOWN_COUNT = '–';
