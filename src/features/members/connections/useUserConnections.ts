import { useEffect, useState } from 'react';

import { fetchUserFollowers, fetchUserFollowing, fetchUserFriends } from '@/api/members';
import type { MemberSummary } from '@/api/records/member';

type Connections = { members: readonly MemberSummary[]; loading: boolean; error: boolean };

const createListHook = (fetchList: (iUser: number) => Promise<MemberSummary[]>) =>
  function useConnectionsOfUser(userId: number) {
    const [connections, setConnections] = useState<Connections>({ members: [], loading: !!userId, error: !userId });
    const [attempt, setAttempt] = useState(0);

    useEffect(() => {
      if (!userId) return;
      let isOpen = true;
      const settle = (outcome: Omit<Connections, 'loading'>) => {
        if (isOpen) setConnections({ ...outcome, loading: false });
      };
      fetchList(userId)
        .then((members) => settle({ members, error: false }))
        .catch(() => settle({ members: [], error: true }));
      return () => {
        isOpen = false;
      };
    }, [attempt, userId]);

    const reload = () => {
      setConnections({ ...connections, loading: true, error: false });
      setAttempt(attempt + 1);
    };
    return { ...connections, reload };
  };

/** For screens that stay with one member. */
export const useUserFriends = createListHook(fetchUserFriends);
export const useUserFollowers = createListHook(fetchUserFollowers);
export const useUserFollowing = createListHook(fetchUserFollowing);
