import type { MemberSearchResponse, MemberSearchRow, MemberSummary } from '@/api/records/member';
import { readId, readNumber, readText } from '@/utils/readValue';
import { learnTextOrder } from '@/utils/textOrder';

function readMember<Row extends Pick<MemberSummary, 'iUser' | 'Name'>>(row: Row | null | undefined): Row[] {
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

/** A page of the members who are found for a text; `total` counts those on all pages. */
export function readMemberSearch(answer: Partial<MemberSearchResponse> | null | undefined) {
  const rows: readonly (MemberSearchRow | null)[] | undefined = answer?.Results ?? [];
  if (!answer || typeof answer !== 'object' || Array.isArray(answer) || !Array.isArray(rows)) {
    throw new Error('No search answer came');
  }
  return { rows: rows.flatMap(readMember), count: rows.length, total: readNumber(answer.Summary?.Rows) };
}
