/** Stands where a wine has no label photo, and until the photo has loaded. */
export const WINE_PLACEHOLDER_IMAGE = require('@/assets/images/PlaceholderWineImage.png') as number;
