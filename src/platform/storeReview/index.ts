import { hasAction, isAvailableAsync, requestReview } from 'expo-store-review';

import type { StoreReviewPrompt } from './types';

export const storeReviewPrompt: StoreReviewPrompt = {
  isAvailable: isAvailableAsync,
  canAct: hasAction,
  show: requestReview,
};
