/** Extends the touch target of an icon inside a field to the whole end of the field. */
export const adornmentTouchTarget = { margin: -12, padding: 12 };
