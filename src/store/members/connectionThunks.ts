import { sendAndCheck } from '@/api/client/sendAndCheck';
import * as api from '@/api/members';
import type { MemberSummary } from '@/api/records/member';
import { dedupeRequests, createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';

import { getUserRelationshipStatus, RelationshipType } from './model/profileFields';

const reads = { reads: ['members'] } as const;
const changes = { changes: ['members'] } as const;

/** Doesn't reject if there is no such member or the request fails: the payload is `undefined` or has an `error`. */
export const fetchUserProfileThunk = createAppThunk('users/fetchUserProfile', api.fetchUserProfile, reads);

/** Deduped: at start-up, the inbox and the member's profile request the same lists. */
function createListThunk(type: string, fetch: () => Promise<MemberSummary[]>) {
  return createAppThunk(type, dedupeRequests(reads.reads, fetch), reads);
}

export const fetchMyFriendsThunk = createListThunk('users/fetchMyFriends', api.fetchMyFriends);
export const fetchMyFollowersThunk = createListThunk('users/fetchMyFollowers', api.fetchMyFollowers);
export const fetchMyFollowingThunk = createListThunk('users/fetchMyFollowing', api.fetchMyFollowing);
export const fetchMyPendingFriendRequestsThunk = createListThunk(
  'users/fetchMyPendingFriendRequests',
  api.getPendingFriendRequests,
);
export const fetchRecommendedConnectionsThunk = createListThunk(
  'users/fetchRecommendedConnections',
  api.getRecommendedUsers,
);

/** Entry for another member in the connection lists, until the lists are refetched. */
function describeMember(
  { userProfile }: RootState,
  iUser: number,
  fallback: Partial<MemberSummary> = {},
): MemberSummary {
  const { ProfilePhotoUrl = null, ...member } = userProfile.profiles.entities[iUser] ?? fallback;
  return { Name: '', Bottles: 0, Notes: 0, ...member, ProfilePhotoUrl, iUser };
}

type Change = (iUser: number) => Promise<unknown>;
type IsDone = (kinds: RelationshipType[]) => boolean;

/** If the outcome of a change is unclear, the other member's profile shows whether it was made. */
const withCheck =
  (change: Change, isDone: IsDone): Change =>
  (iUser) =>
    sendAndCheck(
      () => change(iUser),
      async () => {
        const profile = await api.fetchUserProfile(iUser);
        if (!profile || profile.error !== undefined) throw new Error('No profile');
        return isDone(getUserRelationshipStatus(profile));
      },
    );

const isFollowing: IsDone = (kinds) => kinds.includes(RelationshipType.FOLLOWING);
const isBlocked: IsDone = (kinds) => kinds.includes(RelationshipType.BLOCKED);
const isAsking: IsDone = (kinds) => kinds.includes(RelationshipType.FRIEND_REQUEST_INCOMING);
const isFriendOrRequested: IsDone = (kinds) =>
  kinds.includes(RelationshipType.FRIEND) || kinds.includes(RelationshipType.FRIEND_REQUEST_OUTGOING);

const follow = withCheck(api.postFollowUser, isFollowing);
const befriend = withCheck(api.postFriendUser, isFriendOrRequested);

type MemberToFollow = { userId: number; name: string; profilePhotoUrl?: string | null };

export const followUserThunk = createAppThunk(
  'users/followUser',
  async ({ userId, name, profilePhotoUrl }: MemberToFollow, { getState }) => {
    const member = describeMember(getState(), userId, { Name: name, ProfilePhotoUrl: profilePhotoUrl });
    await follow(userId);
    return member;
  },
  changes,
);

/** Sends a friend request, or accepts the other member's. */
export const friendUserThunk = createAppThunk(
  'users/friendUser',
  async ({ userId }: { userId: number }, { getState }) => {
    const member = describeMember(getState(), userId);
    await befriend(userId);
    return member;
  },
  changes,
);

const createChangeThunk = (type: string, change: Change) =>
  createAppThunk(
    type,
    async ({ userId }: { userId: number }) => {
      await change(userId);
      return userId;
    },
    changes,
  );

export const unfollowUserThunk = createChangeThunk(
  'users/unfollowUser',
  withCheck(api.deleteFollowUser, (kinds) => !isFollowing(kinds)),
);
/** Ends a friendship, or withdraws a friend request. */
export const unfriendUserThunk = createChangeThunk(
  'users/unfriendUser',
  withCheck(api.deleteFriendUser, (kinds) => !isFriendOrRequested(kinds)),
);
export const declineFriendRequestThunk = createChangeThunk(
  'users/declineFriendRequest',
  withCheck(api.declinePendingFriendRequest, (kinds) => !isAsking(kinds)),
);
/** The UI calls it blocking. */
export const muteUserThunk = createChangeThunk('users/muteUser', withCheck(api.postMuteUser, isBlocked));
export const unmuteUserThunk = createChangeThunk(
  'users/unmuteUser',
  withCheck(api.deleteMuteUser, (kinds) => !isBlocked(kinds)),
);
