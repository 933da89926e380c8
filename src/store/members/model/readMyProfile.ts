import type { ErrorResponseBody } from '@/api/records/error';
import type { FeatureMembership, MyProfile, ProfilePreferences } from '@/api/records/profile';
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

/**
 * The signed-in member's profile. The settings in it travel back to the service, which refuses `null` and texts for
 * numbers. Fails for an answer without a profile: a refusal can come as a successful one.
 */
export function readMyProfile(answer: (MyProfile & Partial<ErrorResponseBody>) | undefined): MyProfile {
  const iUser = readId(answer?.iUser);
  if (!answer || !iUser) throw new Error(answer?.error_description ?? 'No profile came');
  return readFields(
    { ...answer, iUser },
    {
      Name: readText,
      ProfilePhotoUrl: readText,
      CurrencyCode: readText,
      LCID: readNumber,
      Buddies: readNumber,
      Fans: readNumber,
      Preferences: readPreferences,
      FeatureMemberships: readMemberships,
    },
  );
}
