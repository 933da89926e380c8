import { createTransform } from 'redux-persist';

import type { Collection } from '@/store/persistence/storedCollection';

import type { CommentsState } from './commentsSlice';
import type { ReviewsState } from './reviewsSlice';

/** It grows with every list of notes that the member looks at. */
export const reviewCollections = {
  reviews: { id: 'iNote', chunkBy: 'iNote' },
} satisfies Partial<Record<keyof ReviewsState, Collection>>;

/** A request that was under way when the app ended has no outcome any more. */
export const settleNoteRequests = createTransform<ReviewsState | CommentsState, ReviewsState | CommentsState>(
  null,
  (stored) => (stored.status === 'loading' ? { ...stored, status: 'idle' } : stored),
  { whitelist: ['reviews', 'comments'] },
);
