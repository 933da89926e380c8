import type { ReactNode } from 'react';

import { LoadingSpinner } from '@/design-system/scaffolding/LoadingSpinner';
import { useMemberProfile } from '@/store/members/useMemberProfile';
import type { StoredProfile } from '@/store/members/userProfileSlice';
import { FailedProfile } from '@/widgets/members/FailedProfile';

import { UserNotFound } from './UserNotFound';

type WhenUserFoundProps = { userId: number; children: (profile: StoredProfile) => ReactNode };

/** Renders its children once the member's name and photo are known. The partial profile from a list is enough. */
export function WhenUserFound({ userId, children }: WhenUserFoundProps) {
  const { status, profile, reload } = useMemberProfile(userId);
  if (profile) return children(profile);
  if (status === 'notFound') return <UserNotFound />;
  if (status === 'failed') return <FailedProfile onRetry={reload} />;
  return <LoadingSpinner />;
}
