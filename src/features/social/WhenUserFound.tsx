import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Loading } from '@/design-system/scaffolding/Loading';
import { DeadEnd } from '@/navigation/DeadEnd';
import { useMemberProfile } from '@/store/members/useMemberProfile';
import type { StoredProfile } from '@/store/members/userProfileSlice';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  failed: { defaultMessage: 'Unable to Retrieve Profile', id: 'OSQZk6O2' },
  gone: { defaultMessage: 'This member could not be found.', id: 'CK4WirJR' },
});

export function UserNotFound() {
  const { formatMessage } = useIntl();
  return <DeadEnd message={formatMessage(messages.gone)} />;
}

type WhenUserFoundProps = { userId: number; children: (profile: StoredProfile) => ReactNode };

/** For what needs another member's name and face. What lists have told of them is enough. */
export function WhenUserFound({ userId, children }: WhenUserFoundProps) {
  const { formatMessage } = useIntl();
  const { status, profile, reload } = useMemberProfile(userId);
  if (profile) return children(profile);
  if (status === 'gone') return <UserNotFound />;
  if (status === 'failed') return <FailedLoad onRetry={reload} title={formatMessage(messages.failed)} />;
  return <Loading />;
}
