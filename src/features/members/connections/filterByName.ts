import type { MemberSummary } from '@/api/records/member';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

/** Matches the text literally, except for upper and lower case. */
export function filterByName(members: readonly MemberSummary[], query: string): readonly MemberSummary[] {
  if (!query) return members;
  const term = query.toLowerCase();
  return members.filter(({ Name }) => decodeHtmlEntities(Name).toLowerCase().includes(term));
}
