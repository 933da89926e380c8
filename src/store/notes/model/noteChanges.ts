import { omit } from 'es-toolkit/object/omit';
import { pick } from 'es-toolkit/object/pick';

import type { NoteWithThread, WineReview } from '@/api/records/note';

const FORM_FIELDS = ['Rating', 'TastingNotes', 'TastingDate', 'Defective', 'AllowComments'] as const;
/** Fields that only the service knows. */
const FOREIGN_FIELDS = ['Comments', 'Helpful', 'LabelImages', 'Votes'] as const;

export const applyEdit = (cached: WineReview | undefined, edited: WineReview): WineReview =>
  cached ? { ...cached, ...pick(edited, FORM_FIELDS) } : edited;

/** For an edited note that isn't cached: defaults such as 0 votes would replace the real values on cards. */
export const omitServiceFields = (edited: WineReview) => omit(edited, FOREIGN_FIELDS) as WineReview;

/** Idempotent: the same vote again changes nothing. */
export function getVote({ Helpful, Votes }: WineReview, vote: 0 | 1): Partial<WineReview> {
  const isHelpful = Boolean(vote);
  // The service sends 0 and 1 as well as booleans.
  if (Boolean(Helpful) === isHelpful) return {};
  return { Helpful: isHelpful, Votes: Math.max((Votes || 0) + (isHelpful ? 1 : -1), 0) };
}

export const dropComment = ({ Comments }: WineReview): Partial<WineReview> => ({
  Comments: Math.max((Comments || 0) - 1, 0),
});

/** Omits `LabelImages`, which the response for a single note doesn't contain: the cached ones must stay. */
export const getFetchedNote = ({ Note, Comments }: NoteWithThread): WineReview => ({
  ...omit(Note, ['LabelImages']),
  Comments: Comments.length,
  AllowVoting: true,
});

/** A note from a list, with later changes from the store. */
export const mergeLaterChanges = (listed: WineReview, cached: WineReview | undefined): WineReview =>
  cached ? { ...listed, ...pick(cached, [...FORM_FIELDS, 'Comments', 'Helpful', 'Votes']) } : listed;
