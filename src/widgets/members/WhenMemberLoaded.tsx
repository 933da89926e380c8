import { useEffect, useEffectEvent, type ReactNode } from 'react';

import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { FailedProfile } from './FailedProfile';

/**
 * Renders its children once the member's profile has loaded, which takes a moment after the first sign-in. Forms that
 * start from the profile belong inside: otherwise they would save the values of an empty one.
 */
export function WhenMemberLoaded({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isLoaded = useAppSelector((state) => !!selectUserId(state));
  const status = useAppSelector(selectProfileStatus);

  const load = () => void dispatch(fetchMyProfileThunk());
  const loadUnlessLoading = useEffectEvent(() => {
    if (!isLoaded && status !== 'loading') load();
  });
  // A prerendered screen must not load the profile: it would replace the error that the member sees on another screen.
  const runWhileFocused = useRunWhileFocused();
  useEffect(() => runWhileFocused(() => loadUnlessLoading()), [runWhileFocused]);

  if (isLoaded) return children;
  if (status !== 'failed') return <LoadingSpinner />;
  return <FailedProfile onRetry={load} />;
}
