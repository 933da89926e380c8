import type { ActivityPost } from '@/constants/activity';
import {
  flag,
  id,
  required,
  number,
  withDefault,
  record,
  rows,
  text,
  type Infer,
  type Reader,
} from '@/utils/parsing/schema';

import { vintage, wineParts } from './identity';

/** A member's action on a wine. The last fields depend on `ObjectType`. */
const activityAction = record({
  /** May be a newer type than this version knows. */
  ObjectType: required(text as Reader<ActivityPost>),
  /** Without a time zone. */
  TransactDate: withDefault(text, ''),
  iWine: required(id),
  Wine: withDefault(text, ''),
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
export type ActivityAction = Infer<typeof activityAction>;

/** Entry of POST `/my/activity/social`: a member and their actions. */
const actingMember = record({
  iUser: required(id),
  Name: withDefault(text, ''),
  ProfilePhotoUrl: withDefault(text, null),
  Actions: rows(activityAction),
});
export type ActingMember = Infer<typeof actingMember>;

const readMembers = rows(actingMember);

/** Comes as an array, or as an object whose keys don't matter. Members without actions may be `null`. */
export const actingMembers = (response: unknown) =>
  readMembers(
    typeof response === 'object' ? Object.values(response ?? []).filter((member) => member !== null) : response,
  );
