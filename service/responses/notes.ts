import type { ReviewComment } from '@/api/records/comment';
import type { WineReview } from '@/api/records/note';
import { NON_VINTAGE } from '@/constants/bottles';
import { notesSortByValues, type NotesSortByValue } from '@/constants/notes';

import type { Viewer } from '../http/api';
import { orNotFound } from '../http/httpErrors';
import type { Comment, Note } from '../store/records';
import type { Store } from '../store/store';
import { findMember } from './members';
import { photoUrl } from './pictures';
import { findWine, fold, shortIdentity, wineIdentity } from './wineIdentity';

/** Response of GET `/notes/{iNote}`. */
export type SingleNote = {
  Note: WineReview;
  Comments: ReviewComment[];
  Wine: { iWine: number; Wine: string; Vintage: number };
};

/** Response of the searches for notes and comments. `Rows` counts all matches. */
export type FoundNotes = { Results: WineReview[]; Summary: { Rows: number }; Username?: string };

export const findNote = ({ notes }: Store, iNote: number) => orNotFound(notes.get(iNote), 'There is no such note.');

export function noteRecord(viewer: Viewer, { votes, ...note }: Note): WineReview {
  const author = findMember(viewer.store, note.iUser);
  return {
    ...note,
    Name: author.Name,
    ProfilePhotoUrl: photoUrl(viewer, author) ?? undefined,
    Helpful: votes.includes(viewer.iUser),
    Votes: votes.length,
    Comments: viewer.store.comments.where('iNote', note.iNote).length,
  };
}

export function noteWithWine(viewer: Viewer, note: Note): WineReview {
  const wine = findWine(viewer.store, note.iWine);
  return {
    ...noteRecord(viewer, note),
    ...shortIdentity(viewer.store, wine),
    Locale: wineIdentity(viewer.store, wine).Locale,
    LabelImages: wine.labels.map(({ FileName }) => ({ FileName })),
  };
}

export function commentRecord(viewer: Viewer, comment: Comment): ReviewComment {
  const author = findMember(viewer.store, comment.iUser);
  const { iWine } = findNote(viewer.store, comment.iNote);
  return { ...comment, iWine, Name: author.Name, ProfilePhotoUrl: photoUrl(viewer, author) ?? undefined };
}

const NON_VINTAGE_WORDS = ['nv', 'n.v.', String(NON_VINTAGE)];

/** Whether all words of the query occur in the text or in the visible fields of the wine. */
export function matchesQuery(store: Store, query: string, iWine: number, text = '') {
  const words = fold(query).split(/\s+/).filter(Boolean);
  if (words.length === 0) return true;
  const { Vintage, iWine: _id, ...identity } = wineIdentity(store, findWine(store, iWine));
  const known = Object.values(identity).filter((part) => part !== 'Unknown');
  const searched = fold([text, Vintage, ...known].join(' '));
  return words.every((word) => (NON_VINTAGE_WORDS.includes(word) ? Vintage === NON_VINTAGE : searched.includes(word)));
}

export const byText = (one = '', other = '') => (one < other ? -1 : one > other ? 1 : 0);

export const newestFirst = (notes: Note[]) =>
  [...notes].sort((one, other) => byText(other.TastingDate, one.TastingDate) || other.iNote - one.iNote);

export function sortNotes({ comments }: Store, notes: Note[], sortBy: NotesSortByValue) {
  const recent = newestFirst(notes);
  const score = ({ Rating = 0 }: Note) => Rating;
  const commentsOf = ({ iNote }: Note) => comments.where('iNote', iNote);
  const newestComment = (note: Note) =>
    commentsOf(note).reduce((latest, { PostedDate }) => (PostedDate > latest ? PostedDate : latest), '');
  switch (sortBy) {
    case notesSortByValues.recentFirst:
      return recent;
    case notesSortByValues.recentLast:
      return recent.reverse();
    case notesSortByValues.scoreFirst:
      return recent.sort((one, other) => score(other) - score(one));
    case notesSortByValues.scoreLast:
      // Notes without a score come last.
      return recent.sort((one, other) => (one.Rating ?? 101) - (other.Rating ?? 101));
    case notesSortByValues.mostComments:
      return recent.sort((one, other) => commentsOf(other).length - commentsOf(one).length);
    case notesSortByValues.newestComments:
      return recent.sort((one, other) => byText(newestComment(other), newestComment(one)));
    case notesSortByValues.mostHelpful:
      return recent.sort((one, other) => other.votes.length - one.votes.length);
    case notesSortByValues.fewestHelpful:
      return recent.sort((one, other) => one.votes.length - other.votes.length);
  }
}
