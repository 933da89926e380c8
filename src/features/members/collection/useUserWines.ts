import { useCallback } from 'react';

import { fetchUserBottles } from '@/api/members';
import type { BottleState } from '@/constants/bottles';
import { useFetch } from '@/store/useFetch';

import { getWineDataFromBottles } from './getWineDataFromBottles';

const LIMIT = 50;

/** The wines of another member's first `LIMIT` bottles in that state. */
export function useUserWines(userId: number, bottleState: BottleState) {
  const load = useCallback(async () => {
    if (!userId) throw new Error('No member is named');
    const { rows } = await fetchUserBottles(userId, bottleState, LIMIT, 0);
    return getWineDataFromBottles(rows);
  }, [userId, bottleState]);
  const { data, isLoading, hasFailed, retry } = useFetch(load);
  return { data, error: hasFailed, loading: isLoading, reload: retry };
}
