import { useEffect, useEffectEvent, type ReactNode } from 'react';

import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { useRunWhileFocused } from '@/navigation/currentRoute/useRunWhileFocused';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';

import { FailedProfile } from './FailedProfile';

/**
 * Renders its children once the member is known, which takes a moment after the first sign-in. Forms that start from
 * the profile belong inside: otherwise they would save the values of an empty one.
 */
export function WhenMemberKnown({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector((state) => !!selectUserId(state));
  const status = useAppSelector(selectProfileStatus);

  const load = () => void dispatch(fetchMyProfileThunk());
  const loadUnlessLoading = useEffectEvent(() => {
    if (!isKnown && status !== 'loading') load();
  });
  // A prerendered screen must not load the profile: it would replace the error that the member sees on another screen.
  const runWhileFocused = useRunWhileFocused();
  useEffect(() => runWhileFocused(() => loadUnlessLoading()), [runWhileFocused]);

  if (isKnown) return children;
  if (status !== 'failed') return <LoadingOnTop />;
  return <FailedProfile onRetry={load} />;
}
