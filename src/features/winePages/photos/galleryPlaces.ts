/** A thumbnail in the strip below the photos, with the space around it. */
export const THUMBNAIL = { width: 48, height: 64, gap: 12 };

const THUMBNAIL_ROOM = THUMBNAIL.width + THUMBNAIL.gap;

/** Before the first and after the last thumbnail. */
export const STRIP_EDGE = 10;

export const getThumbnailLayout = (index: number) => ({
  index,
  length: THUMBNAIL_ROOM,
  offset: STRIP_EDGE + index * THUMBNAIL_ROOM,
});

/** Browsers and some screens come to rest a fraction of a point beside a page. */
const TOLERANCE = 1;

/** The photo that comes into sight: it counts as soon as a swipe towards it begins. */
export const getVisiblePhoto = (offset: number, lastOffset: number, pageWidth: number) =>
  offset > lastOffset ? Math.ceil((offset - TOLERANCE) / pageWidth) : Math.floor((offset + TOLERANCE) / pageWidth);

/** How far the strip is scrolled to have a thumbnail in its middle. The first ones stay where they are. */
export const getStripOffset = (index: number, stripWidth: number) =>
  Math.max(0, getThumbnailLayout(index).offset + (THUMBNAIL_ROOM - stripWidth) / 2);

/** Within the list, also when it has become shorter. */
export const clampIndex = (index: number, count: number) => Math.max(0, Math.min(index, count - 1));
