/** A thumbnail in the strip below the photos, with the space around it. */
export const THUMBNAIL = { width: 48, height: 64, gap: 12 };

const THUMBNAIL_STEP = THUMBNAIL.width + THUMBNAIL.gap;

/** Before the first and after the last thumbnail. */
export const STRIP_EDGE = 10;

export const getThumbnailLayout = (index: number) => ({
  index,
  length: THUMBNAIL_STEP,
  offset: STRIP_EDGE + index * THUMBNAIL_STEP,
});

/** In browsers and on some screens, a scroll can stop a fraction of a point before or after the page. */
const TOLERANCE = 1;

/** The photo that is scrolled into view: it counts as soon as a swipe towards it begins. */
export const getVisiblePhoto = (offset: number, lastOffset: number, pageWidth: number) =>
  offset > lastOffset ? Math.ceil((offset - TOLERANCE) / pageWidth) : Math.floor((offset + TOLERANCE) / pageWidth);

/** Scroll offset that centres a thumbnail in the strip. 0 for the first ones. */
export const getStripOffset = (index: number, stripWidth: number) =>
  Math.max(0, getThumbnailLayout(index).offset + (THUMBNAIL_STEP - stripWidth) / 2);

/** Clamps an index to the list, which may have become shorter. */
export const clampIndex = (index: number, count: number) => Math.max(0, Math.min(index, count - 1));
