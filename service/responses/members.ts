import type { MemberSummary } from '@/api/records/member';

import { PLACEHOLDERS } from '../data/members';
import type { Viewer } from '../http/api';
import { orNotFound } from '../http/httpErrors';
import type { Member } from '../store/records';
import type { Store } from '../store/store';
import { bottlesOfMember, countStates } from './ownedBottles';
import { photoUrl } from './pictures';
import { followersOf, friendsOf } from './relations';

export const findMember = ({ members }: Store, iUser: number) =>
  orNotFound(members.get(iUser), 'There is no such member.');

export const findMemberBy = ({ members }: Store, field: 'Name' | 'Email', text: string) =>
  members.all().find((member) => member[field].toLowerCase() === text.toLowerCase());

/** Checks both fields: members can sign in with either, so neither may belong to another member. */
export const isTaken = (store: Store, nameOrEmail: string, iUser?: number) =>
  (['Name', 'Email'] as const).some((field) => {
    const owner = findMemberBy(store, field, nameOrEmail.trim());
    return owner !== undefined && owner.iUser !== iUser;
  });

export function memberCounts(store: Store, { iUser, bottleCount }: Member) {
  const counts = countStates(bottlesOfMember(store, iUser));
  return {
    Bottles: bottleCount ?? counts.inCellar,
    Pending: counts.pending,
    Consumed: counts.consumed,
    Purchased: bottleCount ?? counts.all,
    Notes: store.notes.where('iUser', iUser).length,
    Comments: store.comments.where('iUser', iUser).length,
    Fans: followersOf(store, iUser).length,
    Buddies: friendsOf(store, iUser).length,
  };
}

/** The member's place, without the placeholders of new profiles. */
export function homeOf(member: Member) {
  const ifChanged = (field: 'City' | 'Province' | 'Country') =>
    member[field] === PLACEHOLDERS[field] ? undefined : member[field] || undefined;
  return { City: ifChanged('City'), Province: ifChanged('Province'), Country: ifChanged('Country') };
}

export function memberSummary(viewer: Viewer, member: Member): MemberSummary {
  const { Notes, Bottles } = memberCounts(viewer.store, member);
  return { iUser: member.iUser, Name: member.Name, ProfilePhotoUrl: photoUrl(viewer, member), Notes, Bottles };
}
