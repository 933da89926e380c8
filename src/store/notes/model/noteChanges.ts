import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';

import type { NoteWithThread, WineReview } from '@/api/records/note';

/** What the note form writes. */
const FORM_FIELDS = ['Rating', 'TastingNotes', 'TastingDate', 'Defective', 'AllowComments'] as const;
/** What only an answer of the service tells of a note. */
const FOREIGN_FIELDS = ['Comments', 'Helpful', 'LabelImages', 'Votes'] as const;

/** The note as it stands after the member has edited it. */
export const applyEdit = (held: WineReview | undefined, edited: WineReview): WineReview =>
  held ? { ...held, ...pick(edited, FORM_FIELDS) } : edited;

/** An edited note that was never seen here: claiming that it has no votes would take them off its cards. */
export const omitServiceFields = (edited: WineReview) => omit(edited, FOREIGN_FIELDS) as WineReview;

/** The same vote again changes nothing. */
export function getVote({ Helpful, Votes }: WineReview, vote: 0 | 1): Partial<WineReview> {
  const isHelpful = Boolean(vote);
  // The service has answered with 0 and 1 as well as with false and true.
  if (Boolean(Helpful) === isHelpful) return {};
  return { Helpful: isHelpful, Votes: Math.max((Votes || 0) + (isHelpful ? 1 : -1), 0) };
}

export const dropComment = ({ Comments }: WineReview): Partial<WineReview> => ({
  Comments: Math.max((Comments || 0) - 1, 0),
});

/** What the answer for a single note tells; of its pictures it tells none. */
export const getFetchedNote = ({ Note, Comments }: NoteWithThread): WineReview => ({
  ...omit(Note, ['LabelImages']),
  Comments: Comments.length,
  AllowVoting: true,
});

/** A note of some list, with what has become of it since. */
export const mergeLaterChanges = (listed: WineReview, held: WineReview | undefined): WineReview =>
  held ? { ...listed, ...pick(held, [...FORM_FIELDS, 'Comments', 'Helpful', 'Votes']) } : listed;
