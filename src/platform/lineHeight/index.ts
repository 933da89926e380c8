/** Points by which lines of text are lower than designed. */
export const LINE_HEIGHT_REDUCTION = 0;
