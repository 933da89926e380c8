import { addComment } from './comments';
import { deleteWinesNotesPrivate, postWinesNotesPrivate, putWineDates, putWineValuation } from './memberWine';
import type { WineReview } from './records/note';
import { USER_NOT_ACCEPTING_NOTES } from './client/errorResponses';
import { editNote, getWineNotes, updateTastingNoteVote } from './tastingNotes';
import { mockApi } from './testing/mockApi';
import { addVintage, likeDislikeWine, mapUpcToWine, removeWineLike } from './wines';

beforeEach(() => jest.spyOn(console, 'warn').mockImplementation());
afterEach(() => jest.restoreAllMocks());

it('fetches a page of notes in the requested order', async () => {
  const notes = [{ iNote: 1 }] as WineReview[];
  const requests = mockApi(() => ({ status: 200, body: notes }));
  await expect(getWineNotes({ iWine: 7 })).resolves.toEqual({ rows: notes, count: 1 });
  await getWineNotes({ iWine: 7, offset: 50, limit: 20, sortBy: 'mostHelpful', my: true });
  expect(requests.map(({ query }) => query)).toEqual([
    { offset: 0, limit: 50, sortBy: 1, includeProfilePhoto: true },
    { offset: 50, limit: 20, sortBy: 7, includeProfilePhoto: true, my: true },
  ]);
});

it('encodes scanned codes in the path', async () => {
  const requests = mockApi(() => ({ status: 200 }));
  await mapUpcToWine(7, '12/../3?x=1#y');
  expect(requests[0]?.request).toBe('post /wines/7/upc/12%2F..%2F3%3Fx%3D1%23y');
});

it('sends a vote as both "helpful" and "Helpful"', async () => {
  const requests = mockApi(() => ({ status: 200 }));
  await updateTastingNoteVote(7, 3, 1);
  expect(requests[0]).toMatchObject({ request: 'put /wines/7/notes/3/vote', body: '{"helpful":1,"Helpful":1}' });
});

it('resolves with undefined for a rejected vintage', async () => {
  mockApi(() => ({ status: 400 }));
  await expect(addVintage(7, { vintage: 1650 })).resolves.toBeUndefined();
});

it.each([
  ['a drinking window', () => putWineDates(7, { beginConsume: '2030', endConsume: '' })],
  ['a value', () => putWineValuation(7, { iSize: 4, valuation: 20 })],
  ['a private note', () => postWinesNotesPrivate(7, { privateNote: 'Two left' })],
  ['a deleted private note', () => deleteWinesNotesPrivate(7)],
  ['a like', () => likeDislikeWine(7, { likeIt: 1 })],
  ['a removed like', () => removeWineLike(7)],
  ['a vote', () => updateTastingNoteVote(7, 3, 1)],
  ['an edited note', () => editNote(7, 3, { defective: 0, allowComments: 1, tastingDate: '2025-06-15' })],
])('retries saving %s when the first response is lost', async (_, save) => {
  const requests = mockApi(() => (requests.length > 1 ? { status: 200 } : {}));
  await save();
  expect(requests[1]).toEqual(requests[0]);
});

it('does not overwrite a newer value with the retry of an older one', async () => {
  const requests = mockApi(() => (requests.length > 1 ? { status: 200 } : {}));
  await Promise.all([20, 30].map((valuation) => putWineValuation(7, { iSize: 4, valuation })));
  expect(requests.map(({ body }) => JSON.parse(body as string).valuation)).toEqual([20, 20, 30]);
});

it.each([
  [{ status: 400, body: { error: 'no', error_description: USER_NOT_ACCEPTING_NOTES } }, USER_NOT_ACCEPTING_NOTES],
  [{ status: 500, body: { error: 'server_error', error_description: 'Stack trace' } }, ''],
  [{}, ''],
])('fails to comment after %j with the message "%s"', async (response, message) => {
  mockApi(() => response);
  await expect(addComment(7, 3, 'Lovely')).rejects.toMatchObject({ message });
});
