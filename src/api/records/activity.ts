import type { ActivityPost } from '@/constants/activity';
import { flag, id, needed, number, or, record, rows, text, type Read, type Reader } from '@/utils/answers/reading';

import { vintage, wineParts } from './identity';

/** What a member did with a wine. The last fields depend on `ObjectType`. */
const activityAction = record({
  /** Newer kinds than this version knows come as well. */
  ObjectType: needed(text as Reader<ActivityPost>),
  /** Without a zone. */
  TransactDate: or(text, ''),
  iWine: needed(id),
  Wine: or(text, ''),
  Vintage: vintage,
  ...wineParts,
  Locale: text,
  /** How many bottles. */
  Quantity: number,
  iComment: id,
  Comment: text,
  iNote: id,
  Rating: number,
  TastingNotes: text,
  TastingDate: text,
  Helpful: flag,
});
export type ActivityAction = Read<typeof activityAction>;

/** Entry of POST `/my/activity/social`: a member and what they did. */
const actingMember = record({
  iUser: needed(id),
  Name: or(text, ''),
  ProfilePhotoUrl: or(text, null),
  Actions: rows(activityAction),
});
export type ActingMember = Read<typeof actingMember>;

const readMembers = rows(actingMember);

/** A list, or a record of which only the values count. Those who did nothing may be `null`. */
export const actingMembers = (answer: unknown) =>
  readMembers(typeof answer === 'object' ? Object.values(answer ?? []).filter((member) => member !== null) : answer);
