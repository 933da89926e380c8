import { pick } from 'es-toolkit/object/pick';

import type { WineReview } from '@/api/records/note';
import { provideSession } from '@/api/client/apiClient';
import { respondManually, mockApi, type MockResponse } from '@/api/testing/mockApi';
import { connectToService } from '@/api/testing/connectToService';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { manuallyUpdateMyProfile, userSlice } from '@/store/members/usersSlice';
import { startSlices } from '@/store/testing/startSlices';
import { selectAllNotesOfWine, selectMyNotesOfWine } from '@/store/wines/notesOfWine';
import { wineSlice } from '@/store/wines/winesSlice';
import { fetchAllNotesThunk, fetchMyNotesThunk } from '@/store/wines/wineThunks';

import * as comments from './commentsSlice';
import { addCommentThunk, deleteMyCommentThunk, fetchUserCommentsThunk } from './commentThunks';
import * as notes from './noteThunks';
import * as reviews from './reviewsSlice';

const WINE = 112015;
const [HOLLIS, MIRELDA] = [101, 102];

const startDevice = () =>
  startSlices({
    users: userSlice.reducer,
    reviews: reviews.reviewsSlice.reducer,
    comments: comments.commentsSlice.reducer,
    wines: wineSlice.reducer,
  });
type Device = ReturnType<typeof startDevice>;

async function loadDevice(noteId?: number) {
  const device = startDevice();
  await device.dispatch(fetchMyProfileThunk()).unwrap();
  await device.dispatch(fetchAllNotesThunk({ iWine: WINE, shouldRewriteData: true })).unwrap();
  await device.dispatch(fetchMyNotesThunk({ iWine: WINE })).unwrap();
  if (noteId) await device.dispatch(notes.fetchWineReviewThunk({ noteId })).unwrap();
  return device;
}

const shown = (note: WineReview | undefined) =>
  note && {
    Rating: note.Rating,
    ...pick(note, ['iNote', 'iWine', 'iUser', 'Name', 'TastingNotes', 'TastingDate', 'Defective', 'AllowComments']),
    ...pick(note, ['Helpful', 'Votes', 'Comments']),
  };

function read({ getState }: Device, iNote: number) {
  const state = getState();
  return {
    all: selectAllNotesOfWine(state, WINE).slice(0, 20).map(shown),
    own: selectMyNotesOfWine(state, WINE).map(shown),
    note: shown(reviews.selectReviewById(state, iNote)),
    comments: comments
      .selectCommentsByReviewId(state, iNote)
      .map((comment) =>
        pick(comment, ['iComment', 'iUser', 'Name', 'Comment', 'TastingNoteAuthor', 'TastingNoteUserId']),
      ),
    notesWritten: state.users.myProfile.Notes,
    // Deleting a note also deletes the member's comments on it, which only the refetched profile takes into account.
    commentsWritten: reviews.selectIsReviewDeleted(state, iNote) ? undefined : state.users.myProfile.Comments,
  };
}

const payload = {
  rating: null,
  tastingNotes: 'Quieter than last time. 🍷 &amp; <b>',
  defective: 0,
  allowComments: 1,
  tastingDate: '2025-06-15',
} as const;

type Change = (device: Device, note: WineReview) => { unwrap: () => Promise<unknown> };

const vote = (Helpful: 0 | 1): Change => {
  return ({ dispatch }, { iNote }) => dispatch(notes.updateWineReviewVoteThunk({ iWine: WINE, iNote, Helpful }));
};
const comment: Change = ({ dispatch }, note) => dispatch(addCommentThunk({ wineId: WINE, note, comment: 'Mine too.' }));
const deleteComment: Change = ({ dispatch, getState }, { iNote }) => {
  const own = comments.selectCommentsByReviewId(getState(), iNote).find(({ iUser }) => iUser === HOLLIS)!;
  return dispatch(deleteMyCommentThunk({ wineId: WINE, noteId: iNote, commentId: own.iComment }));
};
const add: Change = ({ dispatch }) => dispatch(notes.addReviewThunk({ wineId: WINE, payload }));
const edit: Change = ({ dispatch }, { iNote }) =>
  dispatch(
    notes.editMyReviewThunk({ wineId: WINE, noteId: iNote, payload: { ...payload, tastingDate: '2025-05-16' } }),
  );
const remove: Change = ({ dispatch }, { iNote }) =>
  dispatch(notes.deleteMyReviewThunk({ wineId: WINE, noteId: iNote }));

const isOwnWithComments = ({ iUser, Comments = 0 }: WineReview) => iUser === HOLLIS && Comments > 1;
const isVotedFor = ({ Helpful }: WineReview) => !!Helpful;
const isOpen = ({ iUser, Helpful, AllowComments }: WineReview) => iUser !== HOLLIS && !Helpful && !!AllowComments;

const changes: [string, Change, (note: WineReview) => boolean][] = [
  ['a vote', vote(1), isOpen],
  ['a withdrawn vote', vote(0), isVotedFor],
  ['a comment', comment, isOpen],
  ['a deleted comment', deleteComment, isOwnWithComments],
  ['a new note', add, isOpen],
  ['an edited note', edit, isOwnWithComments],
  ['a deleted note', remove, isOwnWithComments],
];

beforeEach(() => void jest.spyOn(console, 'warn').mockImplementation());

it.each(changes)('%s updates every list as a refetch would', async (_, change, isMatch) => {
  await connectToService();
  const { iNote } = selectAllNotesOfWine((await loadDevice()).getState(), WINE).find(isMatch)!;
  const device = await loadDevice(iNote);
  const before = read(device, iNote);
  await change(device, reviews.selectReviewById(device.getState(), iNote)!).unwrap();
  const after = read(device, iNote);
  expect(after).not.toEqual(before);
  const isRemoved = reviews.selectIsReviewDeleted(device.getState(), iNote);
  const other = read(await loadDevice(isRemoved ? undefined : iNote), iNote);
  const removed = { comments: [], commentsWritten: other.commentsWritten };
  expect({ ...after, ...(isRemoved && removed) }).toEqual(other);
});

it('a rejected change leaves every note as it was', async () => {
  await connectToService();
  const { iNote } = selectAllNotesOfWine((await loadDevice()).getState(), WINE).find(isOwnWithComments)!;
  const device = await loadDevice(iNote);
  const before = read(device, iNote);
  const note = reviews.selectReviewById(device.getState(), iNote)!;
  mockApi(() => ({ status: 400, body: { error: 'bad_request' } }));
  for (const [, change] of changes) await expect(change(device, note).unwrap()).rejects.toMatchObject({ status: 400 });
  expect(read(device, iNote)).toEqual(before);
  expect(device.getState().reviews).toMatchObject({
    status: 'failed',
    error: 'There was an issue deleting your review.',
  });
});

type Post = (device: Device, note: WineReview, text?: string) => { unwrap: () => Promise<unknown> };

const postNote: Post = ({ dispatch }, _, tastingNotes = payload.tastingNotes) =>
  dispatch(notes.addReviewThunk({ wineId: WINE, payload: { ...payload, tastingNotes }, formId: 'note' }));
const postComment: Post = ({ dispatch }, note, text = 'Caf&#233; & more') =>
  dispatch(addCommentThunk({ wineId: WINE, note, comment: text, formId: 'comment' }));

async function readDrafts(iNote: number) {
  const { getState } = await loadDevice(iNote);
  const texts = [
    ...selectMyNotesOfWine(getState(), WINE).map(({ TastingNotes }) => TastingNotes),
    ...comments.selectCommentsByReviewId(getState(), iNote).map(({ Comment }) => Comment),
  ];
  return texts.filter((text) => text?.startsWith('Draft'));
}

/**
 * A device with a note on which the member can comment. The response to its next change is lost, and with `isUnclear`
 * all following ones until `restore` is called.
 */
async function dropNextResponse(response: MockResponse = {}, isUnclear = false) {
  const { member, requests } = await connectToService();
  const { iNote } = selectAllNotesOfWine((await loadDevice()).getState(), WINE).find(isOpen)!;
  const device = await loadDevice(iNote);
  const { send } = member;
  const restore = () => void (member.send = send);
  const dropResponse = () => {
    let isChanged = false;
    member.send = (async (...request: Parameters<typeof send>) => {
      const taken = await send(...request);
      isChanged ||= request[0] !== 'GET';
      if (isChanged && !isUnclear) restore();
      return isChanged ? response : taken;
    }) as typeof send;
  };
  dropResponse();
  return { device, note: reviews.selectReviewById(device.getState(), iNote)!, requests, dropResponse, restore };
}

it.each<[string, MockResponse, Post]>([
  ['a note only once when the response is lost', {}, postNote],
  ['a note only once when a gateway times out', { status: 504 }, postNote],
  ['a comment only once when the response is lost', {}, postComment],
])('posts %s', async (_, response, post) => {
  const { device, note, requests } = await dropNextResponse(response);
  const posted = await post(device, note).unwrap();
  expect(requests.filter(({ request }) => request.startsWith('post'))).toHaveLength(1);
  const counted = reviews.selectReviewById(device.getState(), note.iNote)?.Comments;
  expect(counted).toBe(reviews.selectReviewById((await loadDevice(note.iNote)).getState(), note.iNote)?.Comments);
  // Posting the same text again creates another note or comment.
  expect(await post(device, note).unwrap()).not.toEqual(posted);
});

it.each<[string, Post]>([
  ['note', postNote],
  ['comment', postComment],
])('posts one %s with the latest text when it was edited after a lost response', async (_, post) => {
  const { device, note, dropResponse, restore } = await dropNextResponse({}, true);
  await expect(post(device, note, 'Draft one').unwrap()).rejects.toBeDefined();
  restore();
  expect(await readDrafts(note.iNote)).toEqual(['Draft one']);
  // The response to the edit is lost, too.
  dropResponse();
  await expect(post(device, note, 'Draft two').unwrap()).rejects.toBeDefined();
  restore();
  await post(device, note, 'Draft three').unwrap();
  expect(await readDrafts(note.iNote)).toEqual(['Draft three']);
  const counted = reviews.selectReviewById(device.getState(), note.iNote)?.Comments;
  expect(counted).toBe(reviews.selectReviewById((await loadDevice(note.iNote)).getState(), note.iNote)?.Comments);
});

it.each<[string, Post, boolean]>([
  ['note when the first attempt arrives during the second', postNote, true],
  ['comment when the first attempt arrives during the second', postComment, true],
  ['note when the response to the second attempt is lost, too', postNote, false],
  ['comment when the response to the second attempt is lost, too', postComment, false],
])('posts only one %s', async (_, post, hasResponse) => {
  const { member } = await connectToService();
  const { iNote } = selectAllNotesOfWine((await loadDevice()).getState(), WINE).find(isOpen)!;
  const device = await loadDevice(iNote);
  const note = reviews.selectReviewById(device.getState(), iNote)!;
  const { send } = member;
  let arrive: (() => Promise<unknown>) | undefined;
  member.send = (async (...request: Parameters<typeof send>) => {
    if (request[0] === 'GET') return send(...request);
    if (arrive) {
      await arrive();
      member.send = send;
      const response = await send(...request);
      return hasResponse ? response : {};
    }
    arrive = () => send(...request);
    return {};
  }) as typeof send;
  await expect(post(device, note, 'Draft one').unwrap()).rejects.toBeDefined();
  await post(device, note, 'Draft two').unwrap();
  expect(await readDrafts(iNote)).toEqual(['Draft two']);
  const counted = reviews.selectReviewById(device.getState(), iNote)?.Comments;
  expect(counted).toBe(reviews.selectReviewById((await loadDevice(iNote)).getState(), iNote)?.Comments);
});

it('updates a note whose response was lost, even if only `allowComments` has changed since', async () => {
  const { device, note, restore } = await dropNextResponse({}, true);
  await expect(postNote(device, note, 'Draft').unwrap()).rejects.toBeDefined();
  restore();
  const closed = { ...payload, tastingNotes: 'Draft', allowComments: 0 } as const;
  await device.dispatch(notes.addReviewThunk({ wineId: WINE, payload: closed, formId: 'note' })).unwrap();
  const posted = selectMyNotesOfWine((await loadDevice()).getState(), WINE).filter(
    (own) => own.TastingNotes === 'Draft',
  );
  expect(posted).toEqual([expect.objectContaining({ AllowComments: false })]);
});

it('never posts a note as another member who signs in while a retry looks for the first attempt', async () => {
  const device = startDevice();
  mockApi(() => ({}));
  await expect(postNote(device, note(1)).unwrap()).rejects.toBeDefined();
  const requests = mockApi(() => {
    provideSession(() => ({ id: 'next', accessToken: undefined }));
    return { status: 200, body: [] };
  });
  await expect(postNote(device, note(1)).unwrap()).rejects.toThrow('The session has ended');
  expect(requests.filter(({ request }) => request.startsWith('post'))).toEqual([]);
  provideSession(() => ({ id: '', accessToken: undefined }));
});

it('rejects a comment with an empty error message when offline, even on a retry', async () => {
  const { member } = await connectToService();
  const { dispatch, getState } = await loadDevice();
  const note = selectAllNotesOfWine(getState(), WINE).find(isOpen)!;
  member.send = (async () => ({ ok: false, problem: 'NETWORK_ERROR' })) as unknown as typeof member.send;
  const post = () =>
    dispatch(addCommentThunk({ wineId: WINE, note, comment: 'Same here', formId: 'offline' })).unwrap();
  await expect(post()).rejects.toHaveProperty('message', '');
  await expect(post()).rejects.toHaveProperty('message', '');
});

it('sets the author of a new note even if the profile has not loaded yet', async () => {
  await connectToService();
  const posted = startDevice().dispatch(notes.addReviewThunk({ wineId: WINE, payload }));
  expect(await posted.unwrap()).toMatchObject({ iUser: HOLLIS, Name: 'hollisvane' });
});

it('pages through the notes and the comments of a member', async () => {
  const { requests } = await connectToService();
  const { dispatch, getState } = await loadDevice();
  const fetch = (offset: number) =>
    dispatch(notes.fetchUserReviewsThunk({ userId: MIRELDA, limit: 50, offset, query: '' })).unwrap();
  expect(await fetch(0)).toMatchObject({ Name: 'mirelda', isUpdate: false });
  // A first page replaces everything that other screens have loaded.
  expect(reviews.selectAllReviews(getState())).toHaveLength(50);
  await fetch(50);
  const { Rows } = reviews.selectReviewsSummary(getState())!;
  const written = reviews.selectReviewsByUserId(MIRELDA)(getState());
  expect(written).toHaveLength(Rows!);
  expect(reviews.selectReviewsByUserId(MIRELDA)(getState())).toBe(written);

  await dispatch(fetchUserCommentsThunk({ userId: HOLLIS, limit: 5, offset: 0, query: '50% & "more"#' })).unwrap();
  expect(requests.at(-1)?.query).toEqual({ iCommentUser: HOLLIS, limit: 5, offset: 0, q: '50% & "more"#' });
  await dispatch(fetchUserCommentsThunk({ userId: HOLLIS, limit: 50, offset: 0 })).unwrap();
  expect(comments.selectTotalComments(getState())).toBe(50);
  expect(comments.selectCommentsSummary(getState())?.Rows).toBeGreaterThan(50);
  expect(comments.selectCommentLoadingStatus(getState())).toBe('succeeded');
});

const note = (iNote: number, fields: object = {}) => ({ iNote, iWine: WINE, iUser: 1, ...fields }) as WineReview;

it('ignores stale pages of notes and comments', async () => {
  const { dispatch, getState } = startDevice();
  const found = (iNote: number) => ({
    Results: [note(iNote, { Comment: [{ iComment: iNote }] })],
    Summary: { Rows: 1 },
  });
  const fetchNotes = (query: string) => dispatch(notes.fetchUserReviewsThunk({ userId: 1, query }));
  const fetchComments = (query: string) => dispatch(fetchUserCommentsThunk({ userId: 1, limit: 50, offset: 0, query }));

  for (const fetch of [fetchNotes, fetchComments]) {
    const respond = respondManually();
    const [old, failing, latest] = [fetch('a'), fetch('ab'), fetch('abc')];
    await respond(2, { body: found(3) });
    await latest;
    await respond(0, { body: found(1) });
    await respond(1, { status: 500 });
    await Promise.all([old, failing]);
  }
  expect(reviews.selectReviewsFetchStatus(getState())).toBe('succeeded');
  expect(comments.selectCommentIds(getState())).toEqual([3]);
  expect(getState().comments).toMatchObject({ status: 'succeeded', error: null, summary: { Rows: 1 } });
});

it('replaces all comments of a note, and refetches when a new one overlaps the request', async () => {
  const { dispatch, getState } = startDevice();
  dispatch(manuallyUpdateMyProfile({ iUser: HOLLIS }));
  const respond = respondManually();
  const body = (...ids: number[]) => ({ Note: note(7), Comments: ids.map((iComment) => ({ iComment, Comment: 'x' })) });
  const first = dispatch(notes.fetchWineReviewThunk({ noteId: 7 }));
  await respond(0, { body: body(1, 2) });
  await first;

  const second = dispatch(notes.fetchWineReviewThunk({ noteId: 7 }));
  const posted = dispatch(addCommentThunk({ wineId: WINE, note: note(7), comment: 'New' }));
  await respond(2, { body: { data: { comment: { iComment: 3 } } } });
  await posted;
  await respond(1, { body: body(2) });
  await respond(3, { body: body(2, 3) });
  await second;
  expect([...comments.selectCommentIds(getState())].sort()).toEqual([2, 3]);
  expect(reviews.selectReviewById(getState(), 7)).toMatchObject({ Comments: 2, LabelImages: [] });
});

it('keeps fields that the response or the form does not contain', async () => {
  const { dispatch, getState } = startDevice();
  const LabelImages = [{ FileName: 'a' }];
  const listed = [note(7, { LabelImages, Votes: 4, Comments: 2, Helpful: true, Wine: 'Quill' }), note(8, { Votes: 3 })];
  dispatch(reviews.upsertReviews([listed[0]!]));

  mockApi(() => ({ status: 200, body: { Note: note(7, { Votes: 5 }), Comments: null } }));
  await dispatch(notes.fetchWineReviewThunk({ noteId: 7 })).unwrap();
  expect(reviews.selectReviewById(getState(), 7)).toMatchObject({ LabelImages, Votes: 5, Comments: 0, Wine: 'Quill' });

  mockApi(() => ({ status: 200, body: {} }));
  for (const noteId of [7, 8]) await dispatch(notes.editMyReviewThunk({ wineId: WINE, noteId, payload })).unwrap();
  const newest = reviews.selectNewestReviews(getState(), listed);
  expect(newest).toMatchObject([
    { iNote: 7, LabelImages, Votes: 5, Helpful: true, TastingNotes: payload.tastingNotes },
    { iNote: 8, Votes: 3, TastingNotes: payload.tastingNotes },
  ]);

  await dispatch(notes.deleteMyReviewThunk({ wineId: WINE, noteId: 7 })).unwrap();
  const rest = reviews.selectNewestReviews(getState(), listed);
  expect(rest).toHaveLength(1);
  expect(rest[0]).toBe(newest[1]);
});

it.each([
  ['malformed rows', { body: { Results: [null, {}, { iNote: '5', Votes: '2' }] } }, 'succeeded', [5]],
  ['no rows', { body: { Summary: { Rows: 0 } } }, 'succeeded', []],
  ['null', { body: null }, 'failed', [1]],
  ['an array', { body: [] }, 'failed', [1]],
  ['an object of rows', { body: { Results: {} } }, 'failed', [1]],
  ['no response', { status: undefined }, 'failed', [1]],
])('tolerates %s instead of notes', async (_, response, status, ids) => {
  const { dispatch, getState } = startDevice();
  dispatch(reviews.upsertReviews([note(1)]));
  mockApi(() => ({ status: 200, ...response }) as MockResponse);
  await dispatch(notes.fetchMyReviewsThunk());
  expect(getState().reviews).toMatchObject({ status, reviews: { ids } });
});
