import type { MemberRelations } from '@/api/records/member';
import { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';

import type { Member, Relation } from '../store/records';
import { relationKey, type Store } from '../store/store';

export const relation = ({ relations }: Store, from: number, to: number): Relation =>
  relations.get(relationKey(from, to)) ?? { from, to };

export function areFriends(store: Store, one: number, other: number) {
  const there = relation(store, one, other);
  const back = relation(store, other, one);
  return Boolean(there.hasSentRequest && back.hasSentRequest && !there.declined && !back.declined);
}

export const friendsOf = (store: Store, iUser: number) =>
  store.relations
    .where('from', iUser)
    .map(({ to }) => to)
    .filter((other) => areFriends(store, iUser, other));

export const followersOf = ({ relations }: Store, iUser: number) =>
  relations.where('to', iUser).flatMap(({ from, follows }) => (follows ? [from] : []));

export const followedBy = ({ relations }: Store, iUser: number) =>
  relations.where('from', iUser).flatMap(({ to, follows }) => (follows ? [to] : []));

export function relationFlags(store: Store, me: number, other: number): MemberRelations & { iFollower: number } {
  const mine = relation(store, me, other);
  const theirs = relation(store, other, me);
  return {
    iFavorite: Number(mine.follows ?? false),
    iIgnore: Number(mine.ignores ?? false),
    iBuddyGiven: Number(mine.hasSentRequest ?? false),
    iBuddyReceived: Number(theirs.hasSentRequest ?? false),
    iBuddyDeclined: Number(Boolean(mine.declined || theirs.declined)),
    iFollower: Number(theirs.follows ?? false),
  };
}

type Closeness = 'friends' | 'friends and followers' | 'everyone' | 'no one';

const LEVELS = {
  Browseable: {
    [Browseable.EVERYONE]: 'everyone',
    [Browseable.ALL_REGISTERED]: 'everyone',
    [Browseable.FRIENDS_AND_FOLLOWERS]: 'friends and followers',
    [Browseable.FRIENDS]: 'friends',
    [Browseable.NO_ONE]: 'no one',
  },
  ProfileDisplay: {
    [ProfileDisplay.EVERYONE]: 'everyone',
    [ProfileDisplay.ALL_REGISTERED]: 'everyone',
    [ProfileDisplay.FRIENDS_AND_FOLLOWERS]: 'friends and followers',
    [ProfileDisplay.FRIENDS]: 'friends',
    [ProfileDisplay.NO_ONE]: 'no one',
  },
  AcceptComments: {
    [AcceptComments.ALL_REGISTERED]: 'everyone',
    [AcceptComments.FRIENDS_AND_FOLLOWERS]: 'friends and followers',
    [AcceptComments.FRIENDS]: 'friends',
    [AcceptComments.NO_ONE]: 'no one',
  },
} satisfies Record<string, Record<number, Closeness>>;

/** Whether a member lets another one browse the cellar, see the profile or comment. */
export function hasAccess(store: Store, owner: Member, setting: keyof typeof LEVELS, other: number) {
  if (owner.iUser === other) return true;
  const levels: Record<number, Closeness> = LEVELS[setting];
  const level = levels[owner[setting]];
  const isFriend = areFriends(store, owner.iUser, other);
  const isFollower = Boolean(relation(store, other, owner.iUser).follows);
  return (
    level === 'everyone' ||
    (level === 'friends' && isFriend) ||
    (level === 'friends and followers' && (isFriend || isFollower))
  );
}
