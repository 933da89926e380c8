import type { StoreReviewPrompt } from './types';

/** Browsers have no app store. */
export const storeReviewPrompt: StoreReviewPrompt = {
  isAvailable: async () => false,
  canAct: async () => false,
  show: async () => {},
};
