import { useCallback } from 'react';

import { fetchUserFollowers, fetchUserFollowing, fetchUserFriends } from '@/api/members';
import type { MemberSummary } from '@/api/records/member';
import { useAnswer } from '@/store/useAnswer';

const NOBODY: readonly MemberSummary[] = [];

const createListHook = (fetchList: (iUser: number) => Promise<MemberSummary[]>) =>
  function useConnectionsOfUser(userId: number) {
    const load = useCallback(() => fetchList(userId), [userId]);
    const { answer = NOBODY, isLoading, hasFailed, retry } = useAnswer(load);
    return { members: answer, loading: isLoading, error: hasFailed, reload: retry };
  };

export const useUserFriends = createListHook(fetchUserFriends);
export const useUserFollowers = createListHook(fetchUserFollowers);
export const useUserFollowing = createListHook(fetchUserFollowing);
