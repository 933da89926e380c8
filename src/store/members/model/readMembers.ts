import type { ErrorResponseBody } from '@/api/records/error';
import type { MemberSearchResponse, MemberSummary, UserProfile } from '@/api/records/member';
import { readSearchAnswer } from '@/utils/readSearchAnswer';
import { readFields, readId, readNumber, readText } from '@/utils/readValue';
import { learnTextOrder } from '@/utils/textOrder';

const memberFields = { ProfilePhotoUrl: readText, Notes: readNumber, Bottles: readNumber };

function readMember<Row extends Pick<MemberSummary, 'iUser' | 'Name'>>(row: Row | null | undefined): Row[] {
  const iUser = readId(row?.iUser);
  return row && iUser ? [{ ...readFields(row, memberFields), iUser, Name: readText(row.Name) ?? '' }] : [];
}

/** The rows of a member list, ready to be sorted by name. An odd row costs itself only. */
export function readMembers(answer: readonly (MemberSummary | null)[] | null | undefined): MemberSummary[] {
  if (!answer) return [];
  if (!Array.isArray(answer)) throw new Error('No list of members came');
  const members = answer.flatMap(readMember);
  learnTextOrder(members.map(({ Name }) => Name));
  return members;
}

/** A page of the members who are found for a text; `total` counts those on all pages. */
export function readMemberSearch(answer: Partial<MemberSearchResponse> | null | undefined) {
  const { Results, Summary } = readSearchAnswer(answer);
  return { rows: Results.flatMap(readMember), count: Results.length, total: readNumber(Summary?.Rows) };
}

const toNumber = (value: unknown) => readNumber(value) ?? value;

/** Another member's profile. What they hide and how the two stand to each other depends on a "0" being none. */
export const readProfile = (profile: Partial<UserProfile & ErrorResponseBody>) =>
  readFields(
    { ...profile, Name: readText(profile.Name) ?? '' },
    {
      iUser: toNumber,
      ProfilePhotoUrl: readText,
      Browseable: toNumber,
      CanBrowseCellar: toNumber,
      PermissionStatus: toNumber,
      fHideBottleCount: toNumber,
      iFavorite: toNumber,
      iIgnore: toNumber,
      iBuddyGiven: toNumber,
      iBuddyReceived: toNumber,
      iBuddyDeclined: toNumber,
      Buddies: toNumber,
      Fans: toNumber,
    },
  );
