import type { ActingMember } from '@/api/records/activity';
import type { ActivityFeedItem } from '@/store/activity/activitiesSlice';
import { compareLaterFirst } from '@/utils/isoDates';

export function organizeFollowingFeedData(members: readonly ActingMember[]): ActivityFeedItem[] {
  const items = members.flatMap(({ Actions = [], ...user }, memberIndex) =>
    Actions.map((action, actionIndex) => {
      const key = [action.TransactDate, action.iWine, user.iUser, memberIndex, actionIndex].join('@');
      return { ...action, key, user, iUser: user.iUser };
    }),
  );
  return items.sort((one, other) =>
    compareLaterFirst(one.TastingDate || one.TransactDate, other.TastingDate || other.TransactDate),
  );
}
