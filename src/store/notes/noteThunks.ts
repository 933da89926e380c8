import type { NotePage, NotePayload, WineReview } from '@/api/records/note';
import {
  addNote,
  deleteNote,
  editNote,
  fetchMyReviews,
  fetchSearchReviews,
  fetchUserReviews,
  getTastingNote,
  getWineNotes,
  updateTastingNoteVote,
} from '@/api/tastingNotes';
import { FETCH_LIMIT } from '@/constants/search';
import { createAppThunk } from '@/store/createAppThunk';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import type { RootState } from '@/store/store';
import { parseCalendarDay } from '@/utils/isoDates';
import { isSameText } from '@/utils/texts/isSameText';

import { inputToReviewType } from './model/inputToReviewType';
import { omitServiceFields } from './model/noteChanges';
import { postOnce } from './postOnce';

const reads = { reads: ['notes'] } as const;
/** The rows of the wine's bottles repeat the member's score. */
const changes = { changes: ['notes', 'bottles'] } as const;

function getAuthor({ users }: RootState) {
  const { iUser = 0, Name, ProfilePhotoUrl } = users.myProfile;
  return { userId: iUser, name: Name, profilePhotoUrl: ProfilePhotoUrl };
}

export const isSameNote = (
  { rating, tastingNotes, defective, allowComments, tastingDate }: NotePayload,
  note: WineReview,
) =>
  isSameText(note.TastingNotes, tastingNotes) &&
  (note.Rating || null) === (rating || null) &&
  Boolean(note.Defective) === Boolean(defective) &&
  (note.AllowComments ?? true) === Boolean(allowComments) &&
  parseCalendarDay(note.TastingDate) === parseCalendarDay(tastingDate);

type NewReview = {
  wineId: number;
  payload: NotePayload;
  /** Identifies the form across retries, so that a lost response doesn't lead to a second note. */
  formId?: string;
};

/** Resolves to `undefined` when the note was saved, but its id or author is unknown. */
export const addReviewThunk = createAppThunk(
  'reviews/addReview',
  async ({ wineId, payload, formId }: NewReview, { dispatch, getState }) => {
    const { reviews, wines } = getState();
    const noteId = await postOnce({
      formId,
      content: payload,
      existingIds: [...reviews.reviews.ids, ...wines.myNotes.ids],
      post: () => addNote(wineId, payload),
      load: async () => (await getWineNotes({ iWine: wineId, my: true })).rows,
      getId: ({ iNote }) => iNote,
      isSame: isSameNote,
      correct: async (iNote) => {
        await editNote(wineId, iNote, payload);
        return iNote;
      },
      remove: (iNote) => deleteNote(wineId, iNote),
    });
    if (!noteId) return undefined;
    // The profile may not have loaded yet: the note would have no author.
    if (!getAuthor(getState()).userId) await dispatch(fetchMyProfileThunk());
    const author = getAuthor(getState());
    if (!author.userId) return undefined;
    return inputToReviewType({ ...payload, ...author, wineId, noteId });
  },
  changes,
);

const findNote = ({ reviews, wines }: RootState, iNote: number) =>
  reviews.reviews.entities[iNote] ?? wines.allNotes.entities[iNote] ?? wines.myNotes.entities[iNote];

export const editMyReviewThunk = createAppThunk(
  'reviews/editMyReview',
  async ({ wineId, noteId, payload }: Omit<NewReview, 'formId'> & { noteId: number }, { getState }) => {
    const author = getAuthor(getState());
    await editNote(wineId, noteId, payload);
    const cached = findNote(getState(), noteId);
    const edited = inputToReviewType({
      ...payload,
      ...author,
      wineId,
      noteId,
      comments: cached?.Comments,
      votes: cached?.Votes,
      helpful: cached?.Helpful,
      labelImages: cached?.LabelImages,
    });
    return cached ? edited : omitServiceFields(edited);
  },
  changes,
);

export const deleteMyReviewThunk = createAppThunk(
  'reviews/deleteMyReview',
  async ({ wineId, noteId }: { wineId: number; noteId: number }) => {
    await deleteNote(wineId, noteId);
    return { noteId };
  },
  changes,
);

export const updateWineReviewVoteThunk = createAppThunk(
  'reviews/updateWineReviewVote',
  async ({ iWine, iNote, Helpful }: { iWine: number; iNote: number; Helpful: 0 | 1 }) => {
    await updateTastingNoteVote(iWine, iNote, Helpful);
    return { iNote, Helpful };
  },
  { changes: ['notes'] },
);

/** One note with its comments. */
export const fetchWineReviewThunk = createAppThunk(
  'reviews/fetchWineReview',
  ({ noteId }: { noteId: number }) => getTastingNote(noteId),
  reads,
);

/** Total of all pages. */
export type NotesSummary = { Rows?: number };

type ReviewsPage = {
  data: WineReview[];
  /** Includes malformed rows. */
  count: number;
  Summary: NotesSummary;
  Name?: string;
  /** Not the first page. */
  isUpdate: boolean;
};

const toPage = ({ rows, count, total, Username }: NotePage, offset = 0): ReviewsPage => ({
  data: rows,
  count,
  Summary: { Rows: total },
  Name: Username,
  isUpdate: offset > 0,
});

type UserReviewsQuery = { userId: number; limit?: number; offset?: number; query?: string };

export const fetchUserReviewsThunk = createAppThunk(
  'reviews/fetchUserReviews',
  async ({ userId, limit, offset, query }: UserReviewsQuery) =>
    toPage(await fetchUserReviews(userId, limit, offset, query), offset),
  reads,
);

export const fetchMyReviewsThunk = createAppThunk(
  'reviews/fetchMyReviews',
  async ({ limit, offset }: { limit?: number; offset?: number } | undefined = {}) =>
    toPage(await fetchMyReviews(limit, offset), offset),
  reads,
);

/** Searches everybody's notes. `total` counts those on all pages. */
export const fetchSearchReviewsThunk = createAppThunk(
  'reviews/fetchSearchReviews',
  ({ query, offset }: { query: string; offset: number }) => fetchSearchReviews(query, FETCH_LIMIT, offset),
  reads,
);
