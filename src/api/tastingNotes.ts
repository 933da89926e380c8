import { notesSortByValues, type NotesSortBy } from '@/constants/notes';

import { apiClient } from './client/apiClient';
import { apiOrFixtureClient } from './client/apiOrFixtureClient';
import { handleError, handleResponse } from './client/handleResponse';
import { path } from './client/path';
import type { NotePayload, NoteTranslation, WineNoteResponse, WineReview } from './records/note';

type NotesPage = {
  iWine: number;
  offset?: number;
  limit?: number;
  sortBy?: NotesSortBy;
  /** Only the member's own. */
  my?: boolean;
};

export const getWineNotes = ({ iWine, offset = 0, limit = 50, sortBy = 'recentFirst', my = false }: NotesPage) =>
  apiOrFixtureClient
    .get<WineReview[] | undefined>(path`/wines/${iWine}/notes`, {
      offset,
      limit,
      sortBy: notesSortByValues[sortBy],
      includeProfilePhoto: true,
      ...(my && { my }),
    })
    .then(handleResponse)
    .catch(handleError);

export const addNote = (iWine: number, body: NotePayload) =>
  apiOrFixtureClient
    .post<{ data?: { note?: { iNote?: number } } } | undefined>(
      path`/wines/${iWine}/notes?includeProfilePhoto=true`,
      body,
    )
    .then(handleResponse)
    .catch(handleError);

export const editNote = (iWine: number, iNote: number, body: NotePayload) =>
  apiOrFixtureClient
    .put<unknown>(path`/wines/${iWine}/notes/${iNote}`, body)
    .then(handleResponse)
    .catch(handleError);

export const deleteNote = (iWine: number, iNote: number) =>
  apiOrFixtureClient
    .delete<unknown>(path`/wines/${iWine}/notes/${iNote}`)
    .then(handleResponse)
    .catch(handleError);

export const getTastingNote = (iNote: number) =>
  apiOrFixtureClient
    .get<WineNoteResponse | undefined>(path`/notes/${iNote}`)
    .then(handleResponse)
    .catch(handleError);

export const translateTastingNote = (text: string, lang: string) =>
  apiOrFixtureClient
    .post<NoteTranslation[] | undefined>('/notes/translate', { text, lang })
    .then(handleResponse)
    .catch(handleError);

/** The service has known the vote by both spellings. */
export const updateTastingNoteVote = (iWine: number, iNote: number, helpful: 0 | 1) =>
  apiOrFixtureClient
    .put<unknown>(path`/wines/${iWine}/notes/${iNote}/vote`, { helpful, Helpful: helpful })
    .then(handleResponse)
    .catch(handleError);

// No screen needs these yet.

export const putWinesNotesVote = (iWine: number, iNote: number) =>
  apiClient
    .put<unknown>(path`/wines/${iWine}/notes/${iNote}/vote`, { helpful: 1 })
    .then(handleResponse)
    .catch(handleError);

export const delWinesNotesVote = (iWine: number, iNote: number) =>
  apiClient
    .delete<unknown>(path`/wines/${iWine}/notes/${iNote}/vote`)
    .then(handleResponse)
    .catch(handleError);

export const getWinesNoteComments = (iWine: number, iNote: number) =>
  apiClient
    .get<WineNoteResponse | undefined>(path`/wines/${iWine}/notes/${iNote}`)
    .then(handleResponse)
    .catch(handleError);

export const getWinesTastingNotes = (iWine: number) =>
  apiClient
    .get<WineReview[] | undefined>(path`/wines/${iWine}/notes`)
    .then(handleResponse)
    .catch(handleError);

export const getMyTastingNotesForWine = (iWine: number) => getWineNotes({ iWine, my: true });
