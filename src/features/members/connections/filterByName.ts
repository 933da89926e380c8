import type { MemberSummary } from '@/api/records/member';
import { toSearchText } from '@/utils/texts/toSearchText';

const fold = (text: string) => toSearchText(text).toLowerCase();

/** Ignores accents, and the space that phones' keyboards add after a word. */
export function filterByName(members: readonly MemberSummary[], query: string): readonly MemberSummary[] {
  const term = fold(query).trim();
  return term ? members.filter(({ Name }) => fold(Name).includes(term)) : members;
}
