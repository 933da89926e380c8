import { notesSortByValues, type NotesSortBy } from '@/constants/notes';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { readResponse, checkResponse } from './client/handleResponse';
import { path } from './client/path';
import { ignoreNotFound } from './client/errorResponses';
import { retryOnce } from './client/retryOnce';
import { addedNote, noteList, notePage, noteTranslations, noteWithThread, type NotePayload } from './records/note';

type NotesPage = {
  iWine: number;
  offset?: number;
  limit?: number;
  sortBy?: NotesSortBy;
  /** Only the member's own. */
  my?: boolean;
};

export const getWineNotes = ({ iWine, offset = 0, limit = 50, sortBy = 'recentFirst', my = false }: NotesPage) =>
  readResponse(
    apiOrFixtureClient.get(path`/wines/${iWine}/notes`, {
      offset,
      limit,
      sortBy: notesSortByValues[sortBy],
      includeProfilePhoto: true,
      ...(my && { my }),
    }),
    noteList,
  );

/** Returns the note's id, or `null` if the service doesn't send it. */
export const addNote = (iWine: number, body: NotePayload) =>
  readResponse(
    apiOrFixtureClient.post(path`/wines/${iWine}/notes?includeProfilePhoto=true`, body),
    (response) => addedNote(response)?.data?.note?.iNote ?? null,
  );

export const editNote = (iWine: number, iNote: number, body: NotePayload) =>
  retryOnce(`note ${iNote}`, () => checkResponse(apiOrFixtureClient.put(path`/wines/${iWine}/notes/${iNote}`, body)));

export const deleteNote = (iWine: number, iNote: number) =>
  retryOnce(`note ${iNote}`, () =>
    checkResponse(apiOrFixtureClient.delete(path`/wines/${iWine}/notes/${iNote}`)).catch(ignoreNotFound),
  );

export const getTastingNote = (iNote: number) =>
  readResponse(apiOrFixtureClient.get(path`/notes/${iNote}`), noteWithThread);

export const translateTastingNote = (text: string, lang: string) =>
  readResponse(apiOrFixtureClient.post('/notes/translate', { text, lang }), noteTranslations);

/** The service has used both spellings of the field. */
export const updateTastingNoteVote = (iWine: number, iNote: number, helpful: 0 | 1) =>
  retryOnce(`vote ${iNote}`, () =>
    checkResponse(apiOrFixtureClient.put(path`/wines/${iWine}/notes/${iNote}/vote`, { helpful, Helpful: helpful })),
  );

const searchNotes = (query: { iUser: number; limit: number; offset: number; q: string }) =>
  readResponse(apiClient.get('/search/notes/all', query), notePage);

/** One member's notes. `query` searches the text and the wine. */
export const fetchUserReviews = (iUser: number, limit = 50, offset = 0, query = '') =>
  searchNotes({ iUser, limit, offset, q: query });

/** Notes of all members. */
export const fetchSearchReviews = (query: string, limit: number, offset: number) =>
  searchNotes({ iUser: 0, limit, offset, q: query });

// No screen uses these, but they are part of the API: see `knip.jsonc`.

export const fetchMyReviews = (limit = 50, offset = 0) =>
  readResponse(apiClient.get('/my/notes', { limit, offset }), notePage);

export const putWinesNotesVote = (iWine: number, iNote: number) => updateTastingNoteVote(iWine, iNote, 1);

export const delWinesNotesVote = (iWine: number, iNote: number) =>
  checkResponse(apiClient.delete(path`/wines/${iWine}/notes/${iNote}/vote`));

export const getWinesNoteComments = (iWine: number, iNote: number) =>
  readResponse(apiClient.get(path`/wines/${iWine}/notes/${iNote}`), noteWithThread);

export const getWinesTastingNotes = (iWine: number) =>
  readResponse(apiClient.get(path`/wines/${iWine}/notes`), noteList);

export const getMyTastingNotesForWine = (iWine: number) => getWineNotes({ iWine, my: true });
