import { useCallback } from 'react';

import { fetchUserFollowers, fetchUserFollowing, fetchUserFriends } from '@/api/members';
import type { MemberSummary } from '@/api/records/member';
import { useRetryWhenOnline } from '@/design-system/callouts/useRetryWhenOnline';
import { useFetch } from '@/store/useFetch';

const NO_MEMBERS: readonly MemberSummary[] = [];

const createListHook = (fetchList: (iUser: number) => Promise<MemberSummary[]>) =>
  function useConnectionsOfUser(userId: number) {
    const load = useCallback(() => fetchList(userId), [userId]);
    const { data = NO_MEMBERS, isLoading, hasFailed, retry } = useFetch(load);
    // The errors retry themselves only while they are visible, and each list has a tab.
    useRetryWhenOnline(hasFailed ? retry : undefined);
    return { members: data, loading: isLoading, error: hasFailed, reload: retry };
  };

export const useUserFriends = createListHook(fetchUserFriends);
export const useUserFollowers = createListHook(fetchUserFollowers);
export const useUserFollowing = createListHook(fetchUserFollowing);
