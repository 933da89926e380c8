import type { MemberRelations } from '@/api/records/member';

export const RelationshipType = {
  FRIEND_REQUEST_INCOMING: 'FRIEND_REQUEST_INCOMING',
  FRIEND_REQUEST_OUTGOING: 'FRIEND_REQUEST_OUTGOING',
  FRIEND: 'FRIEND',
  FOLLOWING: 'FOLLOWING',
  FOLLOWER: 'FOLLOWER',
  BLOCKED: 'BLOCKED',
} as const;
export type RelationshipType = (typeof RelationshipType)[keyof typeof RelationshipType];

function getFriendship({ iBuddyGiven, iBuddyReceived, iBuddyDeclined }: Partial<MemberRelations>) {
  if (iBuddyDeclined) return undefined;
  if (iBuddyGiven) return iBuddyReceived ? RelationshipType.FRIEND : RelationshipType.FRIEND_REQUEST_OUTGOING;
  return iBuddyReceived ? RelationshipType.FRIEND_REQUEST_INCOMING : undefined;
}

export const getUserRelationshipStatus = (profile: Partial<MemberRelations>): RelationshipType[] =>
  [
    getFriendship(profile),
    profile.iFavorite ? RelationshipType.FOLLOWING : undefined,
    profile.iIgnore ? RelationshipType.BLOCKED : undefined,
  ].filter((kind) => kind !== undefined);

/** The service has placeholder texts in fields that a member never filled in. */
const without = (placeholder: string) => (text: string | null | undefined) =>
  !text || text.includes(placeholder) ? '' : text;

export const getBiographyValue = without('Your bio here');
export const getFavoriteRegionValue = without('Your favorite region here');
export const getDreamWineValue = without('Your dream wine here');
export const getCityValue = without('Your current city');
export const getProvinceValue = without('Your current province');
export const getCountryValue = without('Your current country');

/** Trims the parts: phone keyboards add a space after each completed word. */
export const getLocationValue = (city?: string | null, province?: string | null, country?: string | null) =>
  [getCityValue(city), getProvinceValue(province), getCountryValue(country)]
    .map((part) => part.trim())
    .filter(Boolean)
    .join(', ');
