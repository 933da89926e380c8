import type { StoreReviewPrompt } from './types';

/** No store stands behind a browser. */
export const storeReviewPrompt: StoreReviewPrompt = {
  isAvailable: async () => false,
  canAct: async () => false,
  show: async () => {},
};
