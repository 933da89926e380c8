import {
  deleteProfilePhoto,
  getMyProfile,
  getMyProfileSkipRefresh,
  updateBetaFeaturesSettings,
  updateProfilePhoto,
} from '@/api/profile';
import type { DisplaySettingsUpdate, OnboardingAnswers, PrivacySettings } from '@/api/records/settings';
import { updateDisplaySettings, updateOnboardingSettings, updatePrivacySettings } from '@/api/settings';
import { verifyEmail } from '@/api/users';
import { createAppThunk } from '@/store/createAppThunk';

export const fetchMyProfileThunk = createAppThunk(
  'users/fetchMyProfileThunk',
  (options: { skipAuthRefresh?: boolean } | undefined) =>
    options?.skipAuthRefresh ? getMyProfileSkipRefresh() : getMyProfile(),
  // The profile contains the numbers of notes and comments.
  { reads: ['members', 'notes'] },
);

export const updateUserOnboardingThunk = createAppThunk(
  'users/updateOnboarding',
  async ({ userIntention, collectionSize }: OnboardingAnswers) => {
    await updateOnboardingSettings({ userIntention, collectionSize });
    return { userIntention, collectionSize };
  },
  { changes: ['members'] },
);

export const updatePrivacySettingsThunk = createAppThunk(
  'users/updatePrivacySettings',
  async (settings: PrivacySettings) => {
    await updatePrivacySettings(settings);
    return settings;
  },
  { changes: ['members'] },
);

export const updateDisplaySettingsThunk = createAppThunk(
  'users/updateDisplaySettings',
  async (settings: DisplaySettingsUpdate) => {
    await updateDisplaySettings(settings);
    return settings;
  },
  { changes: ['members'] },
);

export const verifyEmailThunk = createAppThunk('users/verifyEmail', (token: string) => verifyEmail(token), {
  changes: ['members'],
});

export const updateBetaFeaturesThunk = createAppThunk(
  'users/updateBetaFeatures',
  async ({ id, isEnabled }: { id: number; isEnabled: boolean }) => {
    await updateBetaFeaturesSettings({ id, isEnabled });
    return { id, isEnabled };
  },
  { changes: ['members'] },
);

export const updateProfilePhotoThunk = createAppThunk(
  'users/updateProfilePhoto',
  ({ uri, signal }: { uri: string; signal: AbortSignal }) => updateProfilePhoto({ uri }, { signal }),
  { changes: ['members'] },
);

export const deleteProfilePhotoThunk = createAppThunk('users/deleteProfilePhoto', () => deleteProfilePhoto(), {
  changes: ['members'],
});

export const profileChangeThunks = [
  updatePrivacySettingsThunk,
  updateDisplaySettingsThunk,
  updateBetaFeaturesThunk,
  updateProfilePhotoThunk,
  deleteProfilePhotoThunk,
] as const;
