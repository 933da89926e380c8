import { getMyProfile, getMyProfileSkipRefresh, updateBetaFeaturesSettings } from '@/api/profile';
import type { ErrorResponseBody } from '@/api/records/error';
import type { FeatureMembership, MyProfile, ProfilePreferences } from '@/api/records/profile';
import type { DisplaySettingsUpdate, OnboardingAnswers, PrivacySettings } from '@/api/records/settings';
import { updateDisplaySettings, updateOnboardingSettings, updatePrivacySettings } from '@/api/settings';
import { verifyEmail } from '@/api/users';
import { createAppThunk } from '@/store/createAppThunk';
import { readFields, readId, readNumber, readText } from '@/utils/readValue';

const readPreferences = (preferences: unknown) =>
  typeof preferences === 'object' && preferences
    ? readFields(preferences as ProfilePreferences, {
        DefaultStorageLocation: readText,
        DefaultStoreName: readText,
        PriceDisplay: readNumber,
        DrinkabilityFormula: readNumber,
      })
    : undefined;

function readMembership(membership: FeatureMembership | null) {
  const iFeatureMembership = readId(membership?.iFeatureMembership);
  const name = readText(membership?.name);
  if (iFeatureMembership === undefined || !name) return [];
  const displayName = readText(membership?.displayName) || name;
  return [{ ...membership, iFeatureMembership, name, displayName }];
}

/** Every screen asks for the features, so a single odd row would stop them all. */
const readMemberships = (memberships: unknown) =>
  Array.isArray(memberships) ? (memberships as (FeatureMembership | null)[]).flatMap(readMembership) : [];

/** The settings in it travel back to the service, which refuses `null` and texts for numbers. */
const readProfile = (profile: MyProfile) =>
  readFields(profile, {
    Name: readText,
    ProfilePhotoUrl: readText,
    CurrencyCode: readText,
    LCID: readNumber,
    Buddies: readNumber,
    Fans: readNumber,
    Preferences: readPreferences,
    FeatureMemberships: readMemberships,
  });

/** Fails without a profile in the answer too: a refusal can come as a successful one. */
export const fetchMyProfileThunk = createAppThunk(
  'users/fetchMyProfileThunk',
  async (options: { skipAuthRefresh?: boolean } | undefined) => {
    const answer = await (options?.skipAuthRefresh ? getMyProfileSkipRefresh() : getMyProfile());
    const iUser = readId(answer?.iUser);
    if (!iUser)
      throw new Error((answer as Partial<ErrorResponseBody> | undefined)?.error_description ?? 'No profile came');
    return readProfile({ ...answer, iUser });
  },
  // It counts the member's notes and comments.
  { reads: ['members', 'notes'] },
);

export const updateUserOnboardingThunk = createAppThunk(
  'users/updateOnboarding',
  async ({ userIntention, collectionSize }: OnboardingAnswers) => {
    await updateOnboardingSettings({ userIntention, collectionSize });
    return { userIntention, collectionSize };
  },
  { changes: 'members' },
);

export const updatePrivacySettingsThunk = createAppThunk(
  'users/updatePrivacySettings',
  async (settings: PrivacySettings) => {
    await updatePrivacySettings(settings);
    return settings;
  },
  { changes: 'members' },
);

export const updateDisplaySettingsThunk = createAppThunk(
  'users/updateDisplaySettings',
  async (settings: DisplaySettingsUpdate) => {
    await updateDisplaySettings(settings);
    return settings;
  },
  { changes: 'members' },
);

export const verifyEmailThunk = createAppThunk('users/verifyEmail', (token: string) => verifyEmail(token), {
  changes: 'members',
});

export const updateBetaFeaturesThunk = createAppThunk(
  'users/updateBetaFeatures',
  async ({ id, isEnabled }: { id: number; isEnabled: boolean }) => {
    await updateBetaFeaturesSettings({ id, isEnabled });
    return { id, isEnabled };
  },
  { changes: 'members' },
);
