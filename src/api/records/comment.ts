import { id, required, withDefault, record, text, type Infer } from '@/utils/parsing/schema';

export const comment = record({
  iComment: required(id),
  iUser: withDefault(id, 0),
  iNote: withDefault(id, 0),
  iWine: withDefault(id, 0),
  /** The commenter's member name. */
  Name: withDefault(text, ''),
  ProfilePhotoUrl: text,
  Comment: withDefault(text, ''),
  /** "YYYY-MM-DDTHH:mm:ss" in the time zone America/Los_Angeles. */
  PostedDate: withDefault(text, ''),
});
export type ReviewComment = Infer<typeof comment>;
