import { createEntityAdapter, type ActionReducerMapBuilder, type EntityState } from '@reduxjs/toolkit';

import type { MemberSummary, UserProfile } from '@/api/records/member';
import type { Status } from '@/constants/status';

import * as thunks from './connectionThunks';
import { getUserRelationshipStatus, RelationshipType } from './model/profileFields';
import type { UsersState } from './usersSlice';

/** Some entries are complete profiles. */
export const membersAdapter = createEntityAdapter({ selectId: ({ iUser }: MemberSummary) => iUser });

type Members = EntityState<MemberSummary, number>;
type FetchedMembers = Members & { status: Status; error: string | null };

export type MyConnections = {
  /** `count` comes from the profile, and is known before the list has loaded. */
  friends: FetchedMembers & { count?: number };
  followers: FetchedMembers & { count?: number };
  following: FetchedMembers;
  /** Incoming friend requests. */
  pendingFriends: FetchedMembers;
  outgoingFriendRequests: Members;
  recommendedConnections: MemberSummary[];
};

const noFetchedMembers = (): FetchedMembers => membersAdapter.getInitialState({ status: 'idle', error: null });

export const initialConnections: MyConnections = {
  friends: noFetchedMembers(),
  followers: noFetchedMembers(),
  following: noFetchedMembers(),
  pendingFriends: noFetchedMembers(),
  outgoingFriendRequests: membersAdapter.getInitialState(),
  recommendedConnections: [],
};

const listThunks = {
  friends: thunks.fetchMyFriendsThunk,
  followers: thunks.fetchMyFollowersThunk,
  following: thunks.fetchMyFollowingThunk,
  pendingFriends: thunks.fetchMyPendingFriendRequestsThunk,
};

function changeFriendCount({ friends }: MyConnections, change: 1 | -1) {
  friends.count = Math.max((friends.count ?? 0) + change, 0);
}

/** A profile has the current relationships, which replace those of the lists. */
function updateRelationships(connections: MyConnections, profile: UserProfile) {
  const kinds = getUserRelationshipStatus(profile);
  const updateList = (members: Members, kind: RelationshipType, put: 'addOne' | 'upsertOne') =>
    kinds.includes(kind) ? membersAdapter[put](members, profile) : membersAdapter.removeOne(members, profile.iUser);
  updateList(connections.friends, RelationshipType.FRIEND, 'upsertOne');
  updateList(connections.following, RelationshipType.FOLLOWING, 'upsertOne');
  updateList(connections.pendingFriends, RelationshipType.FRIEND_REQUEST_INCOMING, 'upsertOne');
  updateList(connections.outgoingFriendRequests, RelationshipType.FRIEND_REQUEST_OUTGOING, 'addOne');
}

/** If the other member's profile was never loaded, the action has no details: their friend request fills the gaps. */
const completeFrom = (request: MemberSummary, member: MemberSummary): MemberSummary => ({
  ...member,
  Name: member.Name || request.Name,
  ProfilePhotoUrl: member.ProfilePhotoUrl || request.ProfilePhotoUrl,
  Notes: member.Notes || request.Notes,
  Bottles: member.Bottles || request.Bottles,
});

export function reduceConnections(builder: ActionReducerMapBuilder<UsersState>) {
  for (const name of Object.keys(listThunks) as (keyof typeof listThunks)[]) {
    const { pending, fulfilled, rejected } = listThunks[name];
    builder
      .addCase(pending, ({ [name]: list }) => {
        list.status = 'loading';
        list.error = null;
      })
      .addCase(fulfilled, (connections, { payload }) => {
        const list = connections[name];
        list.status = 'succeeded';
        membersAdapter.setAll(list, payload);
        // The count from the profile is older, and others may have followed since.
        if (name === 'friends' || name === 'followers') connections[name].count = list.ids.length;
        // Friends have accepted the member's request.
        if (name === 'friends') membersAdapter.removeMany(connections.outgoingFriendRequests, list.ids);
      })
      .addCase(rejected, ({ [name]: list }, { error }) => {
        list.status = 'failed';
        list.error = error.message;
      });
  }

  builder
    .addCase(thunks.fetchRecommendedConnectionsThunk.fulfilled, (connections, { payload }) => {
      const newest = new Set(payload.map(({ iUser }) => iUser));
      const earlier = connections.recommendedConnections.filter(({ iUser }) => !newest.has(iUser));
      if (payload.length) connections.recommendedConnections = [...payload, ...earlier];
    })
    .addCase(thunks.fetchUserProfileThunk.fulfilled, (connections, { payload }) => {
      if (payload && payload.error === undefined) updateRelationships(connections, payload);
    })
    .addCase(thunks.followUserThunk.fulfilled, ({ following }, { payload }) => {
      membersAdapter.addOne(following, payload);
    })
    .addCase(thunks.unfollowUserThunk.fulfilled, ({ following }, { payload }) => {
      membersAdapter.removeOne(following, payload);
    })
    .addCase(thunks.muteUserThunk.fulfilled, ({ following }, { payload }) => {
      membersAdapter.removeOne(following, payload);
    })
    .addCase(thunks.friendUserThunk.fulfilled, (connections, { payload }) => {
      const { friends, pendingFriends, outgoingFriendRequests } = connections;
      const request = pendingFriends.entities[payload.iUser];
      if (!request) {
        // They may be friends already, if the list was fetched after the service had processed the request.
        if (!friends.entities[payload.iUser]) membersAdapter.addOne(outgoingFriendRequests, payload);
        return;
      }
      membersAdapter.upsertOne(friends, completeFrom(request, payload));
      membersAdapter.removeOne(pendingFriends, payload.iUser);
      changeFriendCount(connections, 1);
    })
    .addCase(thunks.unfriendUserThunk.fulfilled, (connections, { payload }) => {
      if (connections.friends.entities[payload]) changeFriendCount(connections, -1);
      membersAdapter.removeOne(connections.friends, payload);
      membersAdapter.removeOne(connections.outgoingFriendRequests, payload);
    })
    .addCase(thunks.declineFriendRequestThunk.fulfilled, ({ pendingFriends }, { payload }) => {
      membersAdapter.removeOne(pendingFriends, payload);
    });
}
