import type { ActivityPost } from '@/constants/activity';
import { flag, id, needed, number, or, record, rows, text, type Read, type Reader } from '@/utils/answers/reading';

import { vintage, wineParts } from './identity';

/** A member's action on a wine. The last fields depend on `ObjectType`. */
const activityAction = record({
  /** May be a newer type than this version knows. */
  ObjectType: needed(text as Reader<ActivityPost>),
  /** Without a time zone. */
  TransactDate: or(text, ''),
  iWine: needed(id),
  Wine: or(text, ''),
  Vintage: vintage,
  ...wineParts,
  Locale: text,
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

/** Entry of POST `/my/activity/social`: a member and their actions. */
const actingMember = record({
  iUser: needed(id),
  Name: or(text, ''),
  ProfilePhotoUrl: or(text, null),
  Actions: rows(activityAction),
});
export type ActingMember = Read<typeof actingMember>;

const readMembers = rows(actingMember);

/** Comes as an array, or as an object whose keys don't matter. Members without actions may be `null`. */
export const actingMembers = (answer: unknown) =>
  readMembers(typeof answer === 'object' ? Object.values(answer ?? []).filter((member) => member !== null) : answer);
