import { useEffect, useEffectEvent, type ReactNode } from 'react';

import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { FailedProfile } from './FailedProfile';

/**
 * Right after the first sign-in the app doesn't know yet who its member is. Forms that start from the profile belong
 * inside: they would save the values of an empty one.
 */
export function WhenMemberKnown({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector((state) => !!selectUserId(state));
  const status = useAppSelector(selectProfileStatus);

  const load = () => void dispatch(fetchMyProfileThunk());
  const loadUnlessLoading = useEffectEvent(() => {
    if (!isKnown && status !== 'loading') load();
  });
  // Drawn ahead, it would take away the failure that the member is looking at elsewhere.
  const runWhileFocused = useRunWhileFocused();
  useEffect(() => runWhileFocused(() => loadUnlessLoading()), [runWhileFocused]);

  if (isKnown) return children;
  if (status !== 'failed') return <LoadingOnTop />;
  return <FailedProfile onRetry={load} />;
}
