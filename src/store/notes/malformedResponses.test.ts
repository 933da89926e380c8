import { mockApi } from '@/api/testing/mockApi';
import { startSlices } from '@/store/testing/startSlices';

import { commentsSlice, selectCommentsByReviewId } from './commentsSlice';
import { fetchUserCommentsThunk } from './commentThunks';
import { fetchMyReviewsThunk, fetchSearchReviewsThunk, fetchWineReviewThunk } from './noteThunks';
import { reviewsSlice, selectAllReviews, selectReviewById } from './reviewsSlice';

const start = () => startSlices({ comments: commentsSlice.reducer, reviews: reviewsSlice.reducer });
type Store = ReturnType<typeof start>;

const note = {
  iNote: 9,
  iWine: 5,
  iUser: 2,
  Name: 'Bo',
  TastingNotes: 'Smoky',
  Rating: 90,
  LabelImages: [{ LabelId: 1 }],
};
const comment = { iComment: 3, iUser: 4, Name: 'Cleo', Comment: 'Yes' };
const found = (...Results: unknown[]) => ({ Results, Summary: { Rows: 1 } });

const search = ({ dispatch }: Store) => dispatch(fetchSearchReviewsThunk({ query: 'x', offset: 0 }));
const searchThenOpen = async (store: Store) => {
  await search(store);
  await store.dispatch(fetchWineReviewThunk({ noteId: 9 }));
  return selectReviewById(store.getState(), 9);
};
const openTwice = async ({ dispatch, getState }: Store) => {
  for (let count = 0; count < 2; count++) await dispatch(fetchWineReviewThunk({ noteId: 9 }));
  return selectCommentsByReviewId(getState(), 9).map(({ iComment, Name }) => [iComment, Name]);
};
const listMine = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchMyReviewsThunk());
  return selectAllReviews(getState()).map(({ TastingNotes, Helpful }) => [TastingNotes, Helpful]);
};
const listComments = async ({ dispatch, getState }: Store) => {
  await dispatch(fetchUserCommentsThunk({ userId: 4, limit: 50, offset: 0 }));
  return selectCommentsByReviewId(getState(), 9).map(({ Comment }) => Comment);
};

it.each<[string, unknown[], (store: Store) => unknown, unknown]>([
  [
    'missing fields of a note whose text and score were deleted elsewhere',
    [found(note), { Note: { iNote: 9 }, Comments: null }],
    searchThenOpen,
    expect.objectContaining({ TastingNotes: undefined, Rating: undefined, Name: 'Bo', LabelImages: [{ LabelId: 1 }] }),
  ],
  [
    'a number for a string, and a string for a flag',
    [found({ ...note, TastingNotes: 5, Helpful: 'false' })],
    listMine,
    [['5', false]],
  ],
  ['a capitalized flag', [found({ ...note, Helpful: 'False' })], listMine, [['Smoky', false]]],
  [
    'dates without zeros, or with a time',
    [
      found(
        { ...note, TastingDate: '2023-12-5' },
        { ...note, iNote: 10, TastingNotes: 'Newer', TastingDate: '2023-12-10T00:00:00' },
      ),
    ],
    listMine,
    [
      ['Newer', undefined],
      ['Smoky', undefined],
    ],
  ],
  ['an object for a string', [found({ ...note, TastingNotes: {} })], listMine, [[undefined, undefined]]],
  [
    'a thread with malformed comments, and without its wine',
    [{ Note: note, Comments: [null, { Comment: 'No id' }, { ...comment, iComment: '3', Name: null }] }, null],
    openTwice,
    [[3, '']],
  ],
  [
    'an object instead of a thread',
    [
      { Note: note, Comments: [comment] },
      { Note: note, Comments: {} },
    ],
    openTwice,
    [[3, 'Cleo']],
  ],
  [
    'notes with no comments, malformed ones and a valid one',
    [found(null, { ...note, iNote: 8, Comment: {} }, { ...note, Comment: [null, comment] })],
    listComments,
    ['Yes'],
  ],
  [
    'a search without results',
    [{ Summary: { Rows: 0 } }],
    async (store) => (await search(store)).payload,
    { rows: [], count: 0, total: 0 },
  ],
  [
    'malformed rows of a search, which are counted',
    [found(null, note)],
    async (store) => (await search(store)).payload,
    expect.objectContaining({ count: 2 }),
  ],
  [
    'nothing but malformed rows',
    [found(null, {})],
    async (store) => (await search(store)).type,
    'reviews/fetchSearchReviews/rejected',
  ],
])('tolerates %s', async (_, responses, act, expected) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const left = [...responses];
  mockApi(() => ({ status: 200, body: left.shift() }));
  expect(await act(start())).toEqual(expected);
});
