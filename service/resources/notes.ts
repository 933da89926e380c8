import { z } from 'zod';

import type { Infer } from '@/utils/parsing/schema';
import type { noteTranslations, WineReview } from '@/api/records/note';
import { NOTE_LENGTHS, notesSortByValues, type NotesSortByValue } from '@/constants/notes';

import { findMember } from '../responses/members';
import {
  commentRecord,
  findNote,
  matchesQuery,
  newestFirst,
  noteRecord,
  noteWithWine,
  sortNotes,
  type FoundNotes,
  type SingleNote,
} from '../responses/notes';
import { findWine, wineIdentity } from '../responses/wineIdentity';
import { id, page, paging, wineParams, type Resource, type Viewer } from '../http/api';
import { date, flag, text } from '../http/fields';
import { notFound, HttpError } from '../http/httpErrors';
import type { Note } from '../store/records';

const noteParams = wineParams.extend({ iNote: id });
const withPhoto = z.object({ includeProfilePhoto: z.literal('true').optional() });

const sortBy = z.coerce
  .number()
  .refine((value): value is NotesSortByValue => value >= 1 && value <= 8)
  .default(notesSortByValues.recentFirst);

const NO_SCORE = 'Choose a score from 50 to 100.';

const noteBody = z.strictObject({
  rating: z.number().int(NO_SCORE).min(50, NO_SCORE).max(100, NO_SCORE).nullish(),
  tastingNotes: text(NOTE_LENGTHS.TASTING).nullish(),
  defective: flag,
  allowComments: flag,
  tastingDate: date,
});

/** The app sends a vote under both keys. */
const voteBody = z.strictObject({ helpful: flag, Helpful: flag }).refine((vote) => vote.helpful === vote.Helpful);

const stored = (body: z.infer<typeof noteBody>) => ({
  Rating: body.rating ?? undefined,
  TastingNotes: body.tastingNotes ?? undefined,
  Defective: body.defective === 1,
  AllowComments: body.allowComments === 1,
  TastingDate: body.tastingDate,
});

export const notes: Resource = (api, { store }) => {
  const findOwn = ({ iUser }: Viewer, params: z.infer<typeof noteParams>) => {
    const note = findOfWine(params);
    if (note.iUser !== iUser) throw new HttpError(403, { error: 'forbidden' });
    return note;
  };

  const findOfWine = ({ iWine, iNote }: z.infer<typeof noteParams>) => {
    const note = findNote(store, iNote);
    if (note.iWine !== iWine) throw notFound('The wine has no such note.');
    return note;
  };

  /** Notes of all members, or with `my` only the viewer's. */
  api.get(
    '/wines/:iWine/notes',
    {
      schema: {
        params: wineParams,
        querystring: withPhoto.extend({ ...paging, sortBy, my: z.literal('true').optional() }),
      },
    },
    async ({ viewer, params, query }): Promise<WineReview[]> => {
      const { iWine } = findWine(store, params.iWine);
      const notes = store.notes.where('iWine', iWine).filter(({ iUser }) => !query.my || iUser === viewer.iUser);
      return page(sortNotes(store, notes, query.sortBy), query).map((note) => {
        const { ProfilePhotoUrl, ...record } = noteRecord(viewer, note);
        return query.includeProfilePhoto ? { ...record, ProfilePhotoUrl } : record;
      });
    },
  );

  api.post(
    '/wines/:iWine/notes',
    { schema: { params: wineParams, querystring: withPhoto, body: noteBody } },
    async ({ viewer: { iUser }, params, body }) => {
      const { iWine } = findWine(store, params.iWine);
      const { iNote } = store.notes.put({ iNote: store.notes.nextKey(), iWine, iUser, votes: [], ...stored(body) });
      return { data: { note: { iNote } } };
    },
  );

  api.put(
    '/wines/:iWine/notes/:iNote',
    { schema: { params: noteParams, body: noteBody } },
    async ({ viewer, params, body }) => {
      store.notes.put({ ...findOwn(viewer, params), ...stored(body) });
      return {};
    },
  );

  api.delete('/wines/:iWine/notes/:iNote', { schema: { params: noteParams } }, async ({ viewer, params }) => {
    const { iNote } = findOwn(viewer, params);
    for (const { iComment } of store.comments.where('iNote', iNote)) store.comments.remove(iComment);
    store.notes.remove(iNote);
    return {};
  });

  const createNoteResponse = (viewer: Viewer, note: Note): SingleNote => {
    const { iWine, Wine, Vintage } = wineIdentity(store, findWine(store, note.iWine));
    const comments = store.comments.where('iNote', note.iNote).map((comment) => commentRecord(viewer, comment));
    return { Note: noteRecord(viewer, note), Comments: comments, Wine: { iWine, Wine, Vintage } };
  };

  api.get('/wines/:iWine/notes/:iNote', { schema: { params: noteParams } }, async ({ viewer, params }) =>
    createNoteResponse(viewer, findOfWine(params)),
  );

  api.get('/notes/:iNote', { schema: { params: z.strictObject({ iNote: id }) } }, async ({ viewer, params }) =>
    createNoteResponse(viewer, findNote(store, params.iNote)),
  );

  const vote = ({ iUser }: Viewer, note: Note, isHelpful: boolean) => {
    const others = note.votes.filter((voter) => voter !== iUser);
    store.notes.put({ ...note, votes: isHelpful ? [...others, iUser] : others });
    return {};
  };

  api.put(
    '/wines/:iWine/notes/:iNote/vote',
    { schema: { params: noteParams, body: voteBody } },
    async ({ viewer, params, body }) => vote(viewer, findOfWine(params), body.helpful === 1),
  );

  api.delete('/wines/:iWine/notes/:iNote/vote', { schema: { params: noteParams } }, async ({ viewer, params }) =>
    vote(viewer, findOfWine(params), false),
  );

  api.post(
    '/notes/translate',
    { schema: { body: z.strictObject({ text: z.string(), lang: z.string().min(2) }) } },
    async ({ body: { text, lang } }): Promise<Infer<typeof noteTranslations>> => {
      const language = /\b(les|est|nez)\b/.test(text) ? 'fr' : 'en';
      return [{ detectedLanguage: { language, score: 1 }, translations: [{ text: `[${lang}] ${text}` }] }];
    },
  );

  const createSearchResponse = (
    viewer: Viewer,
    found: Note[],
    range: { limit: number; offset: number },
  ): FoundNotes => ({
    Results: page(newestFirst(found), range).map((note) => noteWithWine(viewer, note)),
    Summary: { Rows: found.length },
  });

  /** `iUser` 0 means all members. */
  api.get(
    '/search/notes/all',
    { schema: { querystring: z.object({ ...paging, iUser: id, q: z.string().default('') }) } },
    async ({ viewer, query }): Promise<FoundNotes> => {
      const { iUser, q } = query;
      const author = iUser === 0 ? undefined : findMember(store, iUser);
      const written = author ? store.notes.where('iUser', iUser) : store.notes.all();
      const found = written.filter(({ iWine, TastingNotes }) => matchesQuery(store, q, iWine, TastingNotes));
      return { ...createSearchResponse(viewer, found, query), Username: author?.Name };
    },
  );

  api.get('/my/notes', { schema: { querystring: z.object(paging) } }, async ({ viewer, query }) =>
    createSearchResponse(viewer, store.notes.where('iUser', viewer.iUser), query),
  );
};
