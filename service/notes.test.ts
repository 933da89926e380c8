import type { WineReview } from '@/api/records/note';
import type { MyProfile } from '@/api/records/profile';
import type { Wine } from '@/api/records/wine';

import type { FoundNotes, SingleNote } from './responses/notes';
import { signIn, startService, TODAY } from './testing/signIn';

const WINE = 202021;
const note = { rating: 90, tastingNotes: 'Amber and apricots.', defective: 0, allowComments: 1, tastingDate: TODAY };

test('includes a note with its vote and comment in lists and searches until it is deleted', async () => {
  const { service } = startService();
  const author = await signIn(service);
  const reader = await signIn(service, 'mirelda');
  const before = await author.get<MyProfile>('/my/profile');

  const { data } = await author.post<{ data: { note: { iNote: number } } }>(`/wines/${WINE}/notes`, note);
  const path = `/wines/${WINE}/notes/${data.note.iNote}`;
  await reader.put(`${path}/vote`, { helpful: 1, Helpful: 1 });
  await reader.put(`${path}/vote`, { helpful: 1, Helpful: 1 });
  await reader.post(`${path}/comment`, { comment: 'I must try it.', helpful: 0 });

  const [listed] = await reader.get<WineReview[]>(`/wines/${WINE}/notes?limit=50&offset=0&sortBy=1`);
  expect(listed).not.toHaveProperty('ProfilePhotoUrl');
  expect(listed).toMatchObject({ Name: 'hollisvane', Rating: 90, Votes: 1, Comments: 1, Helpful: true });
  const single = await author.get<SingleNote>(`/notes/${data.note.iNote}`);
  expect(single.Note).toMatchObject({ Votes: 1, Helpful: false });
  expect(single.Comments).toMatchObject([{ Name: 'mirelda', Comment: 'I must try it.' }]);
  expect((await author.get<Wine>(`/wines/${WINE}`)).ScoreSummary).toEqual({
    CScore: 90,
    PScore: 90,
    CNotes: 0,
    PNotes: 1,
  });
  expect((await reader.get<Wine>(`/wines/${WINE}`)).ScoreSummary).toEqual({ CScore: 90, CNotes: 1, PNotes: 0 });
  expect((await author.get<MyProfile>('/my/profile')).Notes).toBe(before.Notes! + 1);

  const found = '/search/notes/comments?iCommentUser=102&limit=10&offset=0&q=kvelling%20try';
  expect(await author.get<FoundNotes>(found)).toMatchObject({
    Results: [{ iNote: data.note.iNote, Comment: [{ Comment: 'I must try it.' }] }],
    Summary: { Rows: 1 },
  });

  // An edited note keeps its votes and comments.
  await author.put(path, { ...note, rating: null, allowComments: 0 });
  const edited = await author.get<SingleNote>(`/notes/${data.note.iNote}`);
  expect(edited.Note).toMatchObject({ Votes: 1, Comments: 1 });
  expect(edited.Note).not.toHaveProperty('Rating');
  expect((await reader.send('POST', `${path}/comment`, { comment: 'Again', helpful: 0 })).body.error_description).toBe(
    'The user is not currently accepting comments on this tasting note.',
  );

  expect((await reader.send('DELETE', path)).status).toBe(403);
  await author.remove(path);
  expect((await author.send('GET', `/notes/${data.note.iNote}`)).status).toBe(404);
  expect(await author.get<FoundNotes>(found)).toMatchObject({ Results: [], Summary: { Rows: 0 } });
});

test('limits a page of notes to 50 notes, and a page of comments to 50 comments', async () => {
  const { service } = startService();
  const member = await signIn(service);
  const pages = await Promise.all(
    [0, 50, 100].map((offset) => member.get<WineReview[]>(`/wines/112015/notes?limit=50&offset=${offset}&sortBy=3`)),
  );
  const notes = pages.flat();
  expect(pages.map(({ length }) => length)).toEqual([50, 50, 32]);
  expect(new Set(notes.map(({ iNote }) => iNote)).size).toBe(132);
  const ratings = notes.map(({ Rating = 0 }) => Rating);
  expect(ratings).toEqual([...ratings].sort((one, other) => other - one));

  const comments = await member.get<FoundNotes>('/search/notes/comments?iCommentUser=101&limit=50&offset=0&q=');
  expect(comments.Summary.Rows).toBe(53);
  expect(comments.Results.flatMap(({ Comment = [] }) => Comment)).toHaveLength(50);
});

const untouched = startService().service;

test.each([
  ['NV tiravel', true],
  ['1001', true],
  ['2015 brackenfold', true],
  ['nv brackenfold', false],
  // Ids of wines and placeholders for unknown values aren't searched.
  ['112015', false],
  ['champagne unknown', false],
])('a search for notes on "%s" has results: %s', async (query, isFound) => {
  const member = await signIn(untouched);
  const { Summary } = await member.get<FoundNotes>(
    `/search/notes/all?iUser=0&q=${encodeURIComponent(query)}&limit=50&offset=0`,
  );
  expect(Summary.Rows > 0).toBe(isFound);
});
