import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { getMyProfile, getMyProfileSkipRefresh } from '@/api/profile';
import type { FeatureMembership } from '@/api/records/profile';
import type { OnboardingAnswers } from '@/api/records/settings';
import { updateOnboardingSettings } from '@/api/settings';
import { NOT_SPECIFIED } from '@/constants/preferences';
import { ExperimentalFeatures } from '@/constants/profile';
import type { Status } from '@/constants/status';
import { createAppThunk } from '@/store/createAppThunk';
import type { RootState } from '@/store/store';

import { defaultProfile, type OwnProfile } from './defaultProfile';

export type UsersState = {
  myProfile: OwnProfile;
  status: Status;
  error: string | null;
};

const initialState: UsersState = { myProfile: defaultProfile, status: 'idle', error: null };

export const fetchMyProfileThunk = createAppThunk(
  'users/fetchMyProfileThunk',
  (options: { skipAuthRefresh?: boolean } | undefined) =>
    options?.skipAuthRefresh ? getMyProfileSkipRefresh() : getMyProfile(),
);

export const updateUserOnboardingThunk = createAppThunk(
  'users/updateOnboarding',
  async ({ userIntention, collectionSize }: OnboardingAnswers) => {
    await updateOnboardingSettings({ userIntention, collectionSize });
    return { userIntention, collectionSize };
  },
);

export const userSlice = createSlice({
  name: 'users',
  initialState,
  reducers: {
    manuallyUpdateMyProfile(state, { payload }: PayloadAction<Partial<OwnProfile>>) {
      Object.assign(state.myProfile, payload);
    },
  },
  extraReducers: (builder) => {
    builder
      .addCase(fetchMyProfileThunk.pending, (state) => {
        state.status = 'loading';
        state.error = null;
      })
      .addCase(fetchMyProfileThunk.fulfilled, (state, { payload }) => {
        if (!payload) return;
        // A refusal can come as a successful answer.
        const refusal = (payload as { error_description?: string }).error_description;
        state.status = refusal ? 'failed' : 'succeeded';
        if (refusal) state.error = refusal;
        else state.myProfile = payload;
      })
      .addCase(fetchMyProfileThunk.rejected, (state, { error }) => {
        state.status = 'failed';
        state.error = error.message;
      })
      .addCase(updateUserOnboardingThunk.fulfilled, ({ myProfile }, { payload }) => {
        if (payload.userIntention) myProfile.UserIntention = payload.userIntention;
        if (payload.collectionSize) myProfile.CollectionSize = payload.collectionSize;
      });
  },
});

export const { manuallyUpdateMyProfile } = userSlice.actions;

export const selectMyProfile = (state: RootState) => state.users.myProfile;
export const selectUserId = (state: RootState) => selectMyProfile(state).iUser;
export const selectIsEmailValid = (state: RootState) => selectMyProfile(state).isEmailValid;
export const selectProfileImage = (state: RootState) => selectMyProfile(state).ProfilePhotoUrl;
export const selectProfileStatus = (state: RootState) => state.users.status;

const specified = (name: string | undefined) => (!name || name === NOT_SPECIFIED ? '' : name);

export const selectUserDefaultStoreName = (state: RootState) =>
  specified(selectMyProfile(state).Preferences?.DefaultStoreName);
export const selectUserDefaultLocation = (state: RootState) =>
  specified(selectMyProfile(state).Preferences?.DefaultStorageLocation);

/** By name; a later entry of the same name wins. */
export const selectFeatureMemberships = createSelector(
  (state: RootState) => selectMyProfile(state).FeatureMemberships,
  (memberships): Partial<Record<string, FeatureMembership>> | undefined =>
    memberships && Object.fromEntries(memberships.map((membership) => [membership.name, membership])),
);

/** A feature that the service doesn't list as gated is on for everybody. */
export const selectIsGatedFeatureFlagEnabled = (state: RootState, flag: string): boolean =>
  !selectMyProfile(state).AllFeatureFlags?.includes(flag) ||
  Boolean(selectFeatureMemberships(state)?.[flag]?.isEnabled);

export const selectStreamlinedConsumeBottlesEnabled = (state: RootState) =>
  selectIsGatedFeatureFlagEnabled(state, ExperimentalFeatures.STREAMLINED_CONSUME_BOTTLES);
export const selectStreamlinedRelocateEnabled = (state: RootState) =>
  selectIsGatedFeatureFlagEnabled(state, ExperimentalFeatures.STREAMLINED_RELOCATE);
export const selectStreamlinedAcceptDeliveryEnabled = (state: RootState) =>
  selectIsGatedFeatureFlagEnabled(state, ExperimentalFeatures.STREAMLINED_ACCEPT_DELIVERY);
