/** Screen readers on phones go by the position of the rows. */
export const OrderedRow = undefined;
