import type { MemberSummary } from '@/api/records/member';

/** The members whose name holds the text as it was typed, in capitals or not. */
export function filterByName(members: readonly MemberSummary[], query: string): readonly MemberSummary[] {
  if (!query) return members;
  const wanted = query.toLowerCase();
  return members.filter(({ Name }) => Name.toLowerCase().includes(wanted));
}
