import { createEntityAdapter, createSlice, isAnyOf, type PayloadAction } from '@reduxjs/toolkit';

import type { MemberSummary, UserProfile } from '@/api/records/member';
import type { Status } from '@/constants/status';
import type { RootState } from '@/store/store';

import {
  fetchMyFollowersThunk,
  fetchMyFollowingThunk,
  fetchMyFriendsThunk,
  fetchMyPendingFriendRequestsThunk,
  fetchUserProfileThunk,
  followUserThunk,
  muteUserThunk,
  unfollowUserThunk,
  unmuteUserThunk,
} from './connectionThunks';

/** A complete profile, or the few fields that a list contains. */
export type StoredProfile = Partial<UserProfile> & Pick<UserProfile, 'iUser'>;

/** Lists don't contain the permission status. */
export const isFullProfile = (profile: StoredProfile | undefined): profile is UserProfile =>
  profile?.PermissionStatus !== undefined;

const profilesAdapter = createEntityAdapter({ selectId: ({ iUser }: StoredProfile) => iUser });

const initialState = {
  /** `status` and `error` belong to the latest request, for whichever member. */
  profiles: profilesAdapter.getInitialState({ status: 'idle' as Status, error: null as string | null }),
};

/** Placeholder until the service sends its own number. Any number except 0 means yes. */
const YES = 999_999;

/** Cache of other members' profiles, shared by all screens. */
export const userProfile = createSlice({
  name: 'userProfile',
  initialState,
  reducers: {
    upsertProfiles({ profiles }, { payload }: PayloadAction<StoredProfile[]>) {
      profilesAdapter.upsertMany(profiles, payload);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchUserProfileThunk.pending, ({ profiles }) => {
        profiles.status = 'loading';
        profiles.error = null;
      })
      .addCase(fetchUserProfileThunk.fulfilled, ({ profiles }, { payload }) => {
        profiles.status = 'succeeded';
        if (payload && payload.error === undefined) profilesAdapter.setOne(profiles, payload);
      })
      .addCase(fetchUserProfileThunk.rejected, ({ profiles }, { error }) => {
        profiles.status = 'failed';
        profiles.error = error.message;
      })
      .addCase(followUserThunk.fulfilled, ({ profiles }, { payload }) => {
        const profile = profiles.entities[payload.iUser];
        if (!profile || profile.iFavorite) return;
        profile.iFavorite = YES;
        delete profile.iIgnore;
        profile.Fans = (profile.Fans || 0) + 1;
      })
      .addCase(unfollowUserThunk.fulfilled, ({ profiles }, { payload }) => {
        const profile = profiles.entities[payload];
        if (!profile?.iFavorite) return;
        delete profile.iFavorite;
        profile.Fans = (profile.Fans || 1) - 1;
      })
      .addCase(muteUserThunk.fulfilled, ({ profiles }, { payload }) => {
        const profile = profiles.entities[payload];
        if (!profile) return;
        profile.iIgnore = YES;
        delete profile.iFavorite;
      })
      .addCase(unmuteUserThunk.fulfilled, ({ profiles }, { payload }) => {
        delete profiles.entities[payload]?.iIgnore;
      })
      .addMatcher(
        isAnyOf(
          fetchMyFriendsThunk.fulfilled,
          fetchMyFollowersThunk.fulfilled,
          fetchMyFollowingThunk.fulfilled,
          fetchMyPendingFriendRequestsThunk.fulfilled,
        ),
        ({ profiles }, { payload }: PayloadAction<MemberSummary[]>) => {
          const updates = payload.map(({ iUser, ...changes }) => ({ id: iUser, changes }));
          profilesAdapter.updateMany(profiles, updates);
        },
      );
  },
});

export const { upsertProfiles } = userProfile.actions;

const selectProfilesState = (state: RootState) => state.userProfile.profiles;
/** @public */
export const selectProfileFetchStatus = (state: RootState) => selectProfilesState(state).status;

/** @public */
export const { selectById: localSelectProfileById, selectEntities: selectProfiles } = profilesAdapter.getSelectors();

export const selectProfileById =
  (iUser: number | undefined) =>
  (state: RootState): StoredProfile | undefined =>
    iUser ? selectProfilesState(state).entities[iUser] : undefined;
