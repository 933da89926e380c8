import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';
import { createTransform } from 'redux-persist';

import { comment } from '@/api/records/comment';
import { noteFields } from '@/api/records/note';
import type { StoredFields } from '@/store/persistence/sanitizeStored';
import type { Collection } from '@/store/persistence/storedCollection';
import { id, number, storedRecord, text } from '@/utils/parsing/schema';

import type { CommentsState } from './commentsSlice';
import { SHOWN_FIELDS } from './model/userComment';
import type { ReviewsState } from './reviewsSlice';

/** Stored in chunks, because it grows with every list of notes that the member opens. */
export const reviewCollections = {
  reviews: { id: 'iNote', chunkBy: 'iNote' },
} satisfies Partial<Record<keyof ReviewsState, Collection>>;

export const storedNoteFields = {
  reviews: { reviews: storedRecord(noteFields.fields) },
  comments: storedRecord({
    ...pick(noteFields.fields, SHOWN_FIELDS),
    ...comment.fields,
    TastingNoteAuthor: text,
    TastingNoteUserId: id,
    Votes: number,
    ProfilePhotoThumbnailUrl: text,
  }),
} satisfies StoredFields;

/** Resets "loading" on rehydration: the request ended with the app. */
export const resetNoteStatus = createTransform<ReviewsState | CommentsState, ReviewsState | CommentsState>(
  null,
  (stored) => (stored.status === 'loading' ? { ...stored, status: 'idle' } : stored),
  { whitelist: ['reviews', 'comments'] },
);

/** Limited, because all stored notes are read at start-up, and a new one rewrites its chunk. */
const MAX_NOTES = 1000;

/** Drops the notes once there are too many. Only at start-up: no screen that shows them is open. */
export const limitNotes = createTransform<Partial<ReviewsState>, ReviewsState>(
  null,
  (stored) => (stored.reviews?.ids?.length > MAX_NOTES ? omit(stored, ['reviews']) : stored),
  { whitelist: ['reviews'] },
);
