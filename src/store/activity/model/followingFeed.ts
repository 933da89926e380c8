import { omit } from 'es-toolkit/object/omit';
import { isPlainObject } from 'es-toolkit/predicate/isPlainObject';

import type { ActingMember, ActivityAction } from '@/api/records/activity';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { identityFields } from '@/store/wines/model/identityFields';
import { readFields, readId, readNumber, readText } from '@/utils/answers/readValue';
import { compareLaterFirst } from '@/utils/isoDates';

type ActingMembers = readonly (ActingMember | null)[];

/** The members of an answer, which is a list or a record of them. Nothing at all stands for nobody. */
export function readActingMembers(
  answer: ActingMembers | Record<string, ActingMember | null> | null | undefined,
): ActingMembers {
  const members = Object.values(answer ?? {});
  // A refusal or a web page can come as a successful answer.
  if (members.length && !members.some((member) => member === null || isPlainObject(member))) {
    throw new Error('No members came');
  }
  return members;
}

const readAction = (action: ActivityAction) =>
  readFields(action, {
    ...identityFields,
    iNote: readId,
    iComment: readId,
    Rating: readNumber,
    TransactDate: readText,
    TastingDate: readText,
    Comment: readText,
    TastingNotes: readText,
  });

/** One item for each action, newest first. An odd row costs itself only. */
export function organizeFollowingFeedData(members: ActingMembers): ActivityFeedItem[] {
  const items = members.flatMap((member, memberIndex) => {
    if (!member || !Array.isArray(member.Actions)) return [];
    const user = readFields(omit(member, ['Actions']), { iUser: readId, Name: readText, ProfilePhotoUrl: readText });
    return member.Actions.flatMap((action: ActivityAction | null, actionIndex) => {
      if (!action || !isPlainObject(action)) return [];
      const key = [action.TransactDate, action.iWine, member.iUser, memberIndex, actionIndex].join('@');
      return { ...readAction(action), key, user, iUser: user.iUser };
    });
  });
  return items.sort((one, other) =>
    compareLaterFirst(one.TastingDate || one.TransactDate, other.TastingDate || other.TransactDate),
  );
}
