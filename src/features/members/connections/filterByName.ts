import type { MemberSummary } from '@/api/records/member';
import { toSearchText } from '@/utils/texts/toSearchText';

/** Ignores accents, and the space that phones' keyboards add after a word. */
export function filterByName(members: readonly MemberSummary[], query: string): readonly MemberSummary[] {
  const term = toSearchText(query).trim();
  return term ? members.filter(({ Name }) => toSearchText(Name).includes(term)) : members;
}
