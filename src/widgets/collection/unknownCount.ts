export const UNKNOWN_COUNT = '–';
