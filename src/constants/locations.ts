export const NO_LOCATION_LABEL = 'None';
export const NO_BIN_LABEL = '(n/a)';

/** Joins location and bin, in this order, into one key. */
export const LOCATION_BIN_DELIMITER = '|';

/** Sorts after every real text in ascending order. */
export const FLOAT_LAST_ASC = 'ZZZZZZZZZZZ';
/** Sorts last in descending order. */
export const FLOAT_LAST_DESC = '-99999999';
