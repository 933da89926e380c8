import { fetchSearchUsers } from '@/api/members';
import type { MemberSearchResult } from '@/api/records/member';
import { FETCH_LIMIT, SearchTab } from '@/constants/search';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

import { usePagedSearch } from '../pages/usePagedSearch';

export const getMemberKey = ({ iUser }: MemberSearchResult) => iUser;

export function useSearchMembers({ query = '' }: { query?: string }) {
  const { rows: members, ...search } = usePagedSearch({
    query,
    tab: SearchTab.MEMBERS,
    getKey: getMemberKey,
    fetchPage: (offset) => fetchSearchUsers(decodeHtmlEntities(query), FETCH_LIMIT, offset),
  });
  return { members, ...search };
}
