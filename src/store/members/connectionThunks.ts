import { sendAndCheck } from '@/api/client/sendAndCheck';
import * as api from '@/api/members';
import type { MemberSummary } from '@/api/records/member';
import { dedupeRequests, createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';

import { getUserRelationshipStatus, RelationshipType } from './model/profileFields';

const reads = { reads: ['members'] } as const;
const changes = { changes: ['members'] } as const;

/** Never rejects: with an `error`, or nothing, in the answer there is no such member, or the request has failed. */
export const fetchUserProfileThunk = createAppThunk('users/fetchUserProfile', api.fetchUserProfile, reads);

/** As the app starts, the inbox and the member's profile ask for the same lists. */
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

/** What the member's own lists will show of that member until they are fetched again. */
function describeMember({ userProfile }: RootState, iUser: number, known: Partial<MemberSummary> = {}): MemberSummary {
  const { ProfilePhotoUrl = null, ...member } = userProfile.profiles.entities[iUser] ?? known;
  return { Name: '', Bottles: 0, Notes: 0, ...member, ProfilePhotoUrl, iUser };
}

type Change = (iUser: number) => Promise<unknown>;
type IsMade = (kinds: RelationshipType[]) => boolean;

/** The other member's profile shows whether a change was made. */
const withCheck =
  (change: Change, isMade: IsMade): Change =>
  (iUser) =>
    sendAndCheck(
      () => change(iUser),
      async () => {
        const profile = await api.fetchUserProfile(iUser);
        if (!profile || profile.error !== undefined) throw new Error('No profile');
        return isMade(getUserRelationshipStatus(profile));
      },
    );

const isFollowing: IsMade = (kinds) => kinds.includes(RelationshipType.FOLLOWING);
const isBlocked: IsMade = (kinds) => kinds.includes(RelationshipType.BLOCKED);
const isAsking: IsMade = (kinds) => kinds.includes(RelationshipType.FRIEND_REQUEST_INCOMING);
const isFriendOrAsked: IsMade = (kinds) =>
  kinds.includes(RelationshipType.FRIEND) || kinds.includes(RelationshipType.FRIEND_REQUEST_OUTGOING);

const follow = withCheck(api.postFollowUser, isFollowing);
const befriend = withCheck(api.postFriendUser, isFriendOrAsked);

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

/** Sends a request, or accepts that of the other member. */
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
/** Ends a friendship, or takes back a request. */
export const unfriendUserThunk = createChangeThunk(
  'users/unfriendUser',
  withCheck(api.deleteFriendUser, (kinds) => !isFriendOrAsked(kinds)),
);
export const declineFriendRequestThunk = createChangeThunk(
  'users/declineFriendRequest',
  withCheck(api.declinePendingFriendRequest, (kinds) => !isAsking(kinds)),
);
/** Members know it as blocking. */
export const muteUserThunk = createChangeThunk('users/muteUser', withCheck(api.postMuteUser, isBlocked));
export const unmuteUserThunk = createChangeThunk(
  'users/unmuteUser',
  withCheck(api.deleteMuteUser, (kinds) => !isBlocked(kinds)),
);
