import { createSelector, createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { pickBy } from 'es-toolkit/object/pickBy';
import { isNotNil } from 'es-toolkit/predicate/isNotNil';

import type { FeatureMembership } from '@/api/records/profile';
import { NOT_SPECIFIED } from '@/constants/preferences';
import { ExperimentalFeatures } from '@/constants/profile';
import type { Status } from '@/constants/status';
import { addCommentThunk, deleteMyCommentThunk } from '@/store/notes/commentThunks';
import { addReviewThunk, deleteMyReviewThunk } from '@/store/notes/noteThunks';
import type { RootState } from '@/store/store';

import { defaultProfile, type OwnProfile } from './defaultProfile';
import { initialConnections, reduceConnections, type MyConnections } from './myConnections';
import {
  fetchMyProfileThunk,
  updateBetaFeaturesThunk,
  updateDisplaySettingsThunk,
  updatePrivacySettingsThunk,
  updateUserOnboardingThunk,
  verifyEmailThunk,
} from './profileThunks';

export type UsersState = MyConnections & {
  myProfile: OwnProfile;
  /** Load state of the profile. */
  status: Status;
  error: string | null;
};

const initialState: UsersState = { ...initialConnections, myProfile: defaultProfile, status: 'idle', error: null };

/** Updates a count of the profile until it is refetched. */
const count =
  (field: 'Notes' | 'Comments', change: 1 | -1) =>
  ({ myProfile }: UsersState) => {
    myProfile[field] = Math.max((myProfile[field] ?? 0) + change, 0);
  };

/** The signed-in member's profile and connections. */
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
        state.status = 'succeeded';
        state.myProfile = payload;
        state.friends.count = payload.Buddies;
        state.followers.count = payload.Fans;
      })
      .addCase(fetchMyProfileThunk.rejected, (state, { error }) => {
        state.status = 'failed';
        state.error = error.message;
      })
      .addCase(verifyEmailThunk.fulfilled, ({ myProfile }) => {
        myProfile.isEmailValid = true;
      })
      .addCase(updatePrivacySettingsThunk.fulfilled, ({ myProfile }, { payload }) => {
        myProfile.Browseable = payload.browseable ?? myProfile.Browseable;
        myProfile.fHideBottleCount = payload.hideBottleCount ?? myProfile.fHideBottleCount;
      })
      .addCase(updateDisplaySettingsThunk.fulfilled, ({ myProfile }, { payload }) => {
        Object.assign(myProfile, pickBy({ LCID: payload.lcid, CurrencyCode: payload.defaultCurrency }, isNotNil));
        const preferences = {
          DefaultStoreName: payload.storeName,
          DefaultStorageLocation: payload.location,
          PriceDisplay: payload.priceDisplay,
          DrinkabilityFormula: payload.drinkabilityFormula,
        };
        myProfile.Preferences = { ...myProfile.Preferences, ...pickBy(preferences, isNotNil) };
      })
      .addCase(updateUserOnboardingThunk.fulfilled, ({ myProfile }, { payload }) => {
        if (payload.userIntention) myProfile.UserIntention = payload.userIntention;
        if (payload.collectionSize) myProfile.CollectionSize = payload.collectionSize;
      })
      .addCase(updateBetaFeaturesThunk.fulfilled, ({ myProfile }, { payload }) => {
        const membership = myProfile.FeatureMemberships?.find(
          ({ iFeatureMembership }) => iFeatureMembership === payload.id,
        );
        if (membership) membership.isEnabled = payload.isEnabled;
      })
      .addCase(addReviewThunk.fulfilled, count('Notes', 1))
      .addCase(deleteMyReviewThunk.fulfilled, count('Notes', -1))
      .addCase(addCommentThunk.fulfilled, count('Comments', 1))
      .addCase(deleteMyCommentThunk.fulfilled, count('Comments', -1));
    reduceConnections(builder);
  },
});

export const { manuallyUpdateMyProfile } = userSlice.actions;

export const selectMyProfile = (state: RootState) => state.users.myProfile;
export const selectUserId = (state: RootState) => selectMyProfile(state).iUser;
export const selectIsEmailValid = (state: RootState) => selectMyProfile(state).isEmailValid;
export const selectProfileImage = (state: RootState) => selectMyProfile(state).ProfilePhotoUrl;
export const selectProfileStatus = (state: RootState) => state.users.status;
export const selectProfileError = (state: RootState) => state.users.error;
export const selectUserPreferences = (state: RootState) => selectMyProfile(state).Preferences;
export const selectIsBetaUser = (state: RootState) => selectMyProfile(state).isInBetaList;
export const selectUserIntention = (state: RootState) => selectMyProfile(state).UserIntention;
export const selectProclaimedCollectionSize = (state: RootState) => selectMyProfile(state).CollectionSize;
/** Query string of the feedback board's URL, which signs the member in. */
export const selectFrillSSOToken = (state: RootState) => selectMyProfile(state).FrillURL?.split('?')[1] ?? '';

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
