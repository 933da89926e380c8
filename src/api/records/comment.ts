import { id, needed, or, record, text, type Read } from '@/utils/answers/reading';

export const comment = record({
  iComment: needed(id),
  iUser: or(id, 0),
  iNote: or(id, 0),
  iWine: or(id, 0),
  /** The commenter's member name. */
  Name: or(text, ''),
  ProfilePhotoUrl: text,
  Comment: or(text, ''),
  /** "YYYY-MM-DDTHH:mm:ss" in the time zone America/Los_Angeles. */
  PostedDate: or(text, ''),
});
export type ReviewComment = Read<typeof comment>;
