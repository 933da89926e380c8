import type { MemberSummary } from '@/api/records/member';
import { readId, readText } from '@/utils/readValue';
import { learnTextOrder } from '@/utils/textOrder';

function readMember(row: MemberSummary | null | undefined): MemberSummary[] {
  const iUser = readId(row?.iUser);
  return row && iUser ? [{ ...row, iUser, Name: readText(row.Name) ?? '' }] : [];
}

/** The rows of a member list, ready to be sorted by name. An odd row costs itself only. */
export function readMembers(answer: readonly (MemberSummary | null)[] | null | undefined): MemberSummary[] {
  if (!answer) return [];
  if (!Array.isArray(answer)) throw new Error('No list of members came');
  const members = answer.flatMap(readMember);
  learnTextOrder(members.map(({ Name }) => Name));
  return members;
}
