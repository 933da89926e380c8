import type { ReactNode } from 'react';

import { LoadingOnTop } from '@/design-system/scaffolding/LoadingOnTop';
import { useMemberProfile } from '@/store/members/useMemberProfile';
import type { StoredProfile } from '@/store/members/userProfileSlice';
import { FailedProfile } from '@/widgets/members/FailedProfile';

import { UserNotFound } from './UserNotFound';

type WhenUserFoundProps = { userId: number; children: (profile: StoredProfile) => ReactNode };

/** Renders its children once the member's name and photo are known. The partial profile from a list is enough. */
export function WhenUserFound({ userId, children }: WhenUserFoundProps) {
  const { status, profile, reload } = useMemberProfile(userId);
  if (profile) return children(profile);
  if (status === 'gone') return <UserNotFound />;
  if (status === 'failed') return <FailedProfile onRetry={reload} />;
  return <LoadingOnTop />;
}
