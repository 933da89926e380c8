export const TALLEST_BOTTOM_SHEET_SNAPPOINT = '92%';
export const TALL_BOTTOM_SHEET_SNAPPOINT = '81%';
export const DEFAULT_INSIGHTS_BOTTOM_SHEET_SNAPPOINT = '53%';
export const MEDIUM_BOTTOM_SHEET_SNAPPOINT = '44%';
export const SHORT_BOTTOM_SHEET_SNAPPOINT = '38%';
export const WHAT_DID_YOU_THINK_SHEET_SNAP_POINT = '60%';

export const IMAGE_BORDER_RADIUS = 6;
export const DEFAULT_BORDER_RADIUS = 8;
/** Makes a pill or a circle. */
export const MAX_BORDER_RADIUS = 100;

export const FLOATING_ACTION_BUTTON_SIZE = 56;
export const FLOATING_ACTION_BUTTON_MARGIN = 10;

/** Tablets with a wider screen count as landscape. */
export const MAX_PORTRAIT_TABLET_WIDTH = 700;

/** Estimated footer height, where it isn't measured (yet). */
export const DEFAULT_FOOTER_HEIGHT = 80;
