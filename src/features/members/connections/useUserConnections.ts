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
    // Also in tabs that aren't open yet, whose errors can't retry themselves.
    useRetryWhenOnline(hasFailed ? retry : undefined);
    return { members: data, loading: isLoading, error: hasFailed, reload: retry };
  };

export const useUserFriends = createListHook(fetchUserFriends);
export const useUserFollowers = createListHook(fetchUserFollowers);
export const useUserFollowing = createListHook(fetchUserFollowing);
