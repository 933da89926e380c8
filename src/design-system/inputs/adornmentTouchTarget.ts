/** For a glyph that is pressed within a field: all of the field's end belongs to it. */
export const adornmentTouchTarget = { margin: -12, padding: 12 };
