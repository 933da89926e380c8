import { combineReducers, configureStore } from '@reduxjs/toolkit';

import type { WineReview } from '@/api/records/note';
import type { Wine } from '@/api/records/wine';
import { mockApi, respondManually, type MockResponse } from '@/api/testing/mockApi';
import { consumeBottleInCellarThunk, consumeBottleNotInCellarThunk } from '@/store/collection/bottleThunks';
import { addCommentThunk } from '@/store/notes/commentThunks';
import {
  addReviewThunk,
  deleteMyReviewThunk,
  editMyReviewThunk,
  updateWineReviewVoteThunk,
} from '@/store/notes/noteThunks';
import { reviewsSlice } from '@/store/notes/reviewsSlice';
import { userSlice } from '@/store/members/usersSlice';
import type { AppDispatch, RootState, store as appStore } from '@/store/store';

import { selectAllNotes, selectAllNotesOfWine, selectMyNotes, selectNotesStatusOfWine } from './notesOfWine';
import {
  selectFetchStatus,
  selectNotesLength,
  selectProNotes,
  selectVintages,
  selectWineById,
  selectWineLikeIt,
  selectWineScore,
  setNoteScopedSortBy,
  updateWine,
  wineSlice,
} from './winesSlice';
import {
  fetchAllNotesThunk,
  fetchMyNotesThunk,
  fetchVintagesThunk,
  fetchWineByIdThunk,
  likeDislikeWineThunk,
  removeWineLikeThunk,
} from './wineThunks';

const createStore = () =>
  configureStore({
    reducer: combineReducers({
      wines: wineSlice.reducer,
      users: userSlice.reducer,
      reviews: reviewsSlice.reducer,
    }),
    middleware: (getDefaultMiddleware) => getDefaultMiddleware({ serializableCheck: false, immutableCheck: false }),
  }) as unknown as typeof appStore;

const wine = (fields: object = {}) => ({ iWine: 7, Vintage: 2015, Wine: 'Quill', ...fields }) as Wine;
const note = (iNote: number, fields: object = {}) => ({ iNote, iWine: 7, Votes: 2, ...fields }) as WineReview;
const payload = { defective: 0, allowComments: 1, tastingDate: '2024-01-05' } as const;

type Thunk = (dispatch: AppDispatch, getState: () => RootState, extra: unknown) => Promise<unknown>;

let store: typeof appStore;
const idsOf = (notes: WineReview[]) => notes.map(({ iNote }) => iNote);

async function respondWith(response: MockResponse, action: Thunk) {
  mockApi(() => ({ status: 200, ...response }));
  await store.dispatch(action);
  return store.getState();
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  store = createStore();
});
afterEach(() => jest.restoreAllMocks());

it.each([
  [92.456, '92.5'],
  ['88', '88.0'],
  [0, 'N/A'],
  [undefined, 'N/A'],
  [null, 'N/A'],
  ['', 'N/A'],
  ['none', 'N/A'],
])('shows the community score %p as %s', async (CScore, text) => {
  const state = await respondWith({ body: wine({ ScoreSummary: { CScore } }) }, fetchWineByIdThunk(7));
  expect(selectWineScore(state, 7)).toBe(text);
  expect(selectWineScore(state, 8)).toBe('N/A');
});

it('counts the notes of a wine by kind, and memoizes the list of professional ones', async () => {
  const Publications = [{ Reviews: [{ iProReview: 1 }, { iProReview: 2 }] }, {}, { Reviews: [{ iProReview: 3 }] }];
  const body = wine({ ScoreSummary: { CNotes: '5' }, ProReviews: { Publications } });
  const state = await respondWith({ body }, fetchWineByIdThunk(7));
  expect(selectNotesLength(state, 7)).toEqual({ myNotes: 0, communityNotes: 5, proNotes: 3, allNotes: 8 });
  const first = selectProNotes(state, 7);
  expect(selectProNotes(state, 8)).toEqual([]);
  expect(selectProNotes(state, 7)).toBe(first);
});

it('sorts vintages newest first, and adds the URLs of their pictures', async () => {
  const body = [
    { iWine: 1, Vintage: 2015, ImageFileName: 'abc' },
    { iWine: 2, Vintage: 1001, ImageUrl: 'old' },
    null,
    { iWine: '3', Vintage: '2019' },
  ];
  const vintages = selectVintages(await respondWith({ body }, fetchVintagesThunk(7)), 7);
  expect(vintages.map(({ Vintage }) => Vintage)).toEqual([2019, 2015, 1001]);
  expect(vintages[1]?.ThumbnailUrl).toMatch(/^http.*\/labels\/abc_100x\.jpg$/);
  expect(vintages[2]?.ImageUrl).toBeUndefined();
});

it("updates a wine's score and number of reviews in all vintage lists", async () => {
  const body = [1, 2].map((iWine) => ({ iWine, Vintage: 2000 + iWine, CScore: 90, CNotes: 4 }));
  for (const iWine of [1, 2]) await respondWith({ body }, fetchVintagesThunk(iWine));
  const renewed = { iWine: 1, ScoreSummary: { CScore: 91, CNotes: 5 } };
  const state = await respondWith({ body: renewed }, fetchWineByIdThunk(1));
  for (const iWine of [1, 2]) {
    expect(selectVintages(state, iWine)).toMatchObject([
      { CScore: 90, CNotes: 4 },
      { CScore: 91, CNotes: 5 },
    ]);
  }
});

it('reports each failed fetch', async () => {
  for (const fetch of [fetchWineByIdThunk(7), fetchVintagesThunk(7), fetchMyNotesThunk({ iWine: 7 })]) {
    await respondWith({ status: 500 }, fetch);
  }
  const state = await respondWith({ status: 500 }, fetchAllNotesThunk({ iWine: 7 }));
  expect(selectFetchStatus(state)).toEqual({
    wine: 'failed',
    vintages: 'failed',
    myNotes: 'failed',
    allNotes: 'failed',
  });
});

it('adds a page of notes to the list, or replaces the list', async () => {
  await respondWith({ body: [note(1), note(2)] }, fetchAllNotesThunk({ iWine: 7 }));
  const state = await respondWith({ body: [note(2, { Votes: 5 }), note(3)] }, fetchAllNotesThunk({ iWine: 7 }));
  expect(idsOf(selectAllNotes(state))).toEqual([1, 2, 3]);
  expect(selectAllNotes(state)[1]?.Votes).toBe(5);
  const renewed = await respondWith({ body: [note(9)] }, fetchAllNotesThunk({ iWine: 7, shouldRewriteData: true }));
  expect(idsOf(selectAllNotes(renewed))).toEqual([9]);
});

it('keeps the notes of another wine out of the lists, even if they arrive late', async () => {
  await respondWith({ body: [note(1)] }, fetchMyNotesThunk({ iWine: 7 }));

  let respondLate = (_: MockResponse) => {};
  mockApi(() => new Promise((resolve) => (respondLate = resolve)));
  const late = store.dispatch(fetchAllNotesThunk({ iWine: 7 }));
  await new Promise(process.nextTick);
  const respondToOld = respondLate;

  await respondWith({ body: [note(20)] }, fetchAllNotesThunk({ iWine: 8 }));
  respondToOld({ status: 200, body: [note(2)] });
  await late;
  store.dispatch(addReviewThunk.fulfilled(note(3), '', { wineId: 7, payload }));
  store.dispatch(editMyReviewThunk.fulfilled(note(1), '', { wineId: 7, noteId: 1, payload }));

  expect(idsOf(selectAllNotes(store.getState()))).toEqual([20]);
  expect(selectMyNotes(store.getState())).toEqual([]);
  expect(selectFetchStatus(store.getState())).toMatchObject({ allNotes: 'succeeded', myNotes: 'idle' });
  expect(selectNotesStatusOfWine(store.getState(), 8, 'allNotes')).toBe('succeeded');
  expect(selectNotesStatusOfWine(store.getState(), 7, 'allNotes')).toBe('idle');
  expect(idsOf(selectAllNotesOfWine(store.getState(), 8))).toEqual([20]);
  expect(selectAllNotesOfWine(store.getState(), 7)).toEqual([]);
});

it('drops pages that were requested before the latest refresh: they may have another order', async () => {
  const respondTo = respondManually();
  const fetch = (offset: number) =>
    store.dispatch(fetchAllNotesThunk({ iWine: 7, offset, shouldRewriteData: !offset }));
  const requests = [fetch(0), fetch(50)];
  store.dispatch(setNoteScopedSortBy('scoreFirst'));
  requests.push(fetch(0), fetch(50));

  const respond = async (index: number, sent: MockResponse) => {
    await respondTo(index, sent);
    await requests[index];
  };
  await respond(0, { body: [note(1)] });
  expect(selectNotesStatusOfWine(store.getState(), 7, 'allNotes')).toBe('loading');
  await respond(2, { body: [note(9)] });
  await respond(1, { status: 500 });
  await respond(3, { body: [note(8)] });
  expect(idsOf(selectAllNotesOfWine(store.getState(), 7))).toEqual([9, 8]);
  expect(selectNotesStatusOfWine(store.getState(), 7, 'allNotes')).toBe('succeeded');
});

it('updates the listed notes after each change', async () => {
  await respondWith({ body: wine({ ScoreSummary: { PNotes: 1 } }) }, fetchWineByIdThunk(7));
  await respondWith({ body: [note(1, { Helpful: 0 }), note(2)] }, fetchAllNotesThunk({ iWine: 7 }));
  store.dispatch(addReviewThunk.fulfilled(note(3), '', { wineId: 7, payload }));
  expect(selectNotesLength(store.getState(), 7).myNotes).toBe(2);
  store.dispatch(editMyReviewThunk.fulfilled(note(4), '', { wineId: 7, noteId: 4, payload }));
  store.dispatch(deleteMyReviewThunk.fulfilled({ noteId: 2 }, '', { wineId: 7, noteId: 2 }));
  expect(selectNotesLength(store.getState(), 7).myNotes).toBe(1);
  expect(idsOf(selectAllNotes(store.getState()))).toEqual([3, 1, 4]);
  expect(idsOf(selectMyNotes(store.getState()))).toEqual([3, 4]);

  const comment = { iNote: 1, Comments: 1 } as Parameters<typeof addCommentThunk.fulfilled>[0];
  store.dispatch(addCommentThunk.fulfilled(comment, '', { wineId: 7, note: note(1), comment: 'Yes' }));
  const vote = (Helpful: 0 | 1) => {
    store.dispatch(updateWineReviewVoteThunk.fulfilled({ iNote: 1, Helpful }, '', { iWine: 7, iNote: 1, Helpful }));
    return selectAllNotes(store.getState())[1];
  };
  expect(vote(0)).toMatchObject({ Comments: 1, Votes: 2 });
  expect(vote(1)).toMatchObject({ Votes: 3, Helpful: true });
  expect(vote(1)).toMatchObject({ Votes: 3 });
  expect(vote(0)).toMatchObject({ Votes: 2, Helpful: false });
});

it('refetches a wine when the member saves something about it during the request', async () => {
  await respondWith({ body: wine() }, fetchWineByIdThunk(7));
  const DrinkDates = [{ WindowSource: 'Personal', BeginConsume: 2030 }];
  const requests = mockApi(() => ({ status: 200, body: wine(requests.length > 1 ? { DrinkDates } : {}) }));
  const late = store.dispatch(fetchWineByIdThunk(7));
  store.dispatch(updateWine({ iWine: 7, changes: { DrinkDates } }));
  await late;
  expect(requests).toHaveLength(2);
  expect(selectWineById(store.getState(), 7)).toMatchObject({ DrinkDates });
});

it('stores an opinion only if the response names the wine', async () => {
  await respondWith({ body: wine() }, fetchWineByIdThunk(7));
  const like = likeDislikeWineThunk({ wineId: 7, likeIt: 1 });
  expect(selectWineLikeIt(await respondWith({ body: { LikeIt: true } }, like), 7)).toBeUndefined();
  expect(selectWineLikeIt(await respondWith({ body: { iWine: 7, LikeIt: 1 } }, like), 7)).toBe(true);
  expect(selectWineLikeIt(await respondWith({}, removeWineLikeThunk(7)), 7)).toBeUndefined();
});

it('counts consumed bottles of a cached wine', async () => {
  await respondWith({ body: wine({ MyHoldings: { Summary: {} } }) }, fetchWineByIdThunk(7));
  const consumed = (iWine: number) => [5, 6].map((iBottle) => ({ iBottle, iWine, BottleState: 0 }));
  const inCellar = { wineId: 7, payload: { inventory: [], consumptionType: 1 as const, consumptionDate: '' } };
  store.dispatch(consumeBottleInCellarThunk.fulfilled(consumed(7), '', inCellar));
  store.dispatch(consumeBottleInCellarThunk.fulfilled(consumed(8), '', inCellar));
  const elsewhere = { wineId: 7, payload: { iSize: 4, consumptionDate: '' } };
  store.dispatch(consumeBottleNotInCellarThunk.fulfilled(consumed(7)[0], '', elsewhere));
  store.dispatch(consumeBottleNotInCellarThunk.fulfilled(undefined, '', elsewhere));
  expect(selectWineById(store.getState(), 7)?.MyHoldings?.Summary?.Consumed).toBe(3);
});
