/** Phones read a list out by where its rows stand. */
export const OrderedRow = undefined;
