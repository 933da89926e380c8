import { useEffect, useState } from 'react';

import type { UserProfile } from '@/api/records/member';
import { useAppDispatch, useAppSelector, type AppDispatch } from '@/store/store';

import { fetchUserProfileThunk } from './connectionThunks';
import { isFullProfile, selectProfileById, type StoredProfile } from './userProfileSlice';

type Outcome = 'loading' | 'succeeded' | 'failed' | 'notFound';

type MemberProfile = (
  | { status: 'full'; profile: UserProfile }
  /** Name, photo and location from a list. The rest is still loading. */
  | { status: 'partial'; profile: StoredProfile }
  | { status: 'failed'; profile: StoredProfile | undefined }
  | { status: 'loading' | 'notFound'; profile: undefined }
) & {
  /** Also true while a complete profile is refetched. */
  isLoading: boolean;
  reload: () => void;
};

function describe(profile: StoredProfile | undefined, outcome: Outcome) {
  if (outcome === 'notFound') return { status: 'notFound', profile: undefined } as const;
  if (isFullProfile(profile)) return { status: 'full', profile } as const;
  // Even after a success there may be no profile: a response that arrives after the session has ended is dropped.
  if (outcome !== 'loading') return { status: 'failed', profile } as const;
  return profile ? ({ status: 'partial', profile } as const) : ({ status: 'loading', profile } as const);
}

async function lookUp(dispatch: AppDispatch, iUser: number): Promise<Outcome> {
  const action = await dispatch(fetchUserProfileThunk(iUser));
  const response = fetchUserProfileThunk.fulfilled.match(action) ? action.payload : undefined;
  if (!response) return 'failed';
  if (!response.error) return 'succeeded';
  return response.error === 'not_found' ? 'notFound' : 'failed';
}

/** Another member's profile: returns the cached one immediately, and refetches it for each screen that opens. */
export function useMemberProfile(iUser: number): MemberProfile {
  const dispatch = useAppDispatch();
  const profile = useAppSelector(selectProfileById(iUser));
  const [latest, setLatest] = useState<{ iUser: number; outcome: Outcome }>({ iUser, outcome: 'loading' });

  const [attempt, setAttempt] = useState(0);

  useEffect(() => {
    if (!iUser) return;
    let isLatest = true;
    void lookUp(dispatch, iUser).then((outcome) => isLatest && setLatest({ iUser, outcome }));
    return () => {
      isLatest = false;
    };
  }, [attempt, dispatch, iUser]);

  const reload = () => {
    setLatest({ iUser, outcome: 'loading' });
    setAttempt(attempt + 1);
  };

  const outcome = latest.iUser === iUser ? latest.outcome : 'loading';
  return {
    ...describe(profile, iUser ? outcome : 'notFound'),
    isLoading: Boolean(iUser) && outcome === 'loading',
    reload,
  };
}
