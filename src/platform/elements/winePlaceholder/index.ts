import type { WinePlaceholder } from './types';

/** Stands where a wine has no label photo, and until the photo has loaded. */
export const WINE_PLACEHOLDER_IMAGE: WinePlaceholder = require('@/assets/images/PlaceholderWineImage.png') as number;
