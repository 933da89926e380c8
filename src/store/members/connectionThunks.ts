import * as api from '@/api/members';
import type { MemberSummary } from '@/api/records/member';
import { askTogether, createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';

const reads = { reads: ['members'] } as const;
const changes = { changes: ['members'] } as const;

/** Never rejects: with an `error`, or nothing, in the answer there is no such member, or the request has failed. */
export const fetchUserProfileThunk = createAppThunk('users/fetchUserProfile', api.fetchUserProfile, reads);

/** As the app starts, the inbox and the member's profile ask for the same lists. */
function createListThunk(type: string, fetch: () => Promise<MemberSummary[]>) {
  return createAppThunk(type, askTogether(reads.reads, fetch), reads);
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

type MemberToFollow = { userId: number; name: string; profilePhotoUrl?: string | null };

export const followUserThunk = createAppThunk(
  'users/followUser',
  async ({ userId, name, profilePhotoUrl }: MemberToFollow, { getState }) => {
    const member = describeMember(getState(), userId, { Name: name, ProfilePhotoUrl: profilePhotoUrl });
    await api.postFollowUser(userId);
    return member;
  },
  changes,
);

/** Sends a request, or accepts that of the other member. */
export const friendUserThunk = createAppThunk(
  'users/friendUser',
  async ({ userId }: { userId: number }, { getState }) => {
    const member = describeMember(getState(), userId);
    await api.postFriendUser(userId);
    return member;
  },
  changes,
);

const createChangeThunk = (type: string, change: (iUser: number) => Promise<unknown>) =>
  createAppThunk(
    type,
    async ({ userId }: { userId: number }) => {
      await change(userId);
      return userId;
    },
    changes,
  );

export const unfollowUserThunk = createChangeThunk('users/unfollowUser', api.deleteFollowUser);
/** Ends a friendship, or takes back a request. */
export const unfriendUserThunk = createChangeThunk('users/unfriendUser', api.deleteFriendUser);
export const declineFriendRequestThunk = createChangeThunk(
  'users/declineFriendRequest',
  api.declinePendingFriendRequest,
);
/** Members know it as blocking. */
export const muteUserThunk = createChangeThunk('users/muteUser', api.postMuteUser);
export const unmuteUserThunk = createChangeThunk('users/unmuteUser', api.deleteMuteUser);

/** All that change how the member stands to another one. */
export const connectionChangeThunks = [
  followUserThunk,
  friendUserThunk,
  unfollowUserThunk,
  unfriendUserThunk,
  declineFriendRequestThunk,
  muteUserThunk,
  unmuteUserThunk,
] as const;
