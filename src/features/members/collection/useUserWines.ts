import { useEffect, useState } from 'react';

import { fetchUserBottles } from '@/api/members';
import type { BottleState } from '@/constants/bottles';

import { getWineDataFromBottles, type UserWine } from './getWineDataFromBottles';

const LIMIT = 50;

type Outcome = { data?: UserWine[]; error?: unknown };

async function lookUp(userId: number, bottleState: BottleState): Promise<Outcome> {
  try {
    const { rows } = await fetchUserBottles(userId, bottleState, LIMIT, 0);
    return { data: getWineDataFromBottles(rows) };
  } catch (error) {
    return { error };
  }
}

/** The wines among another member's first bottles of that state. */
export function useUserWines(userId: number, bottleState: BottleState) {
  const [attempt, setAttempt] = useState(0);
  const request = [userId, bottleState, attempt].join();
  const [latest, setLatest] = useState<Outcome & { request: string }>();

  useEffect(() => {
    if (!userId) return;
    let isLatest = true;
    void lookUp(userId, bottleState).then((outcome) => isLatest && setLatest({ ...outcome, request }));
    return () => {
      isLatest = false;
    };
  }, [bottleState, request, userId]);

  const outcome = latest?.request === request ? latest : undefined;
  return {
    data: outcome?.data,
    error: outcome?.error,
    loading: !!userId && !outcome,
    reload: () => setAttempt(attempt + 1),
  };
}
