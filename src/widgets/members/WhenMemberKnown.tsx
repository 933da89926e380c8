import type { ReactNode } from 'react';
import { useIntl } from 'react-intl';

import { FailedLoad } from '@/design-system/callouts/FailedLoad';
import { Loading } from '@/design-system/scaffolding/Loading';
import { fetchMyProfileThunk } from '@/store/members/profileThunks';
import { selectProfileStatus, selectUserId } from '@/store/members/usersSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({ failed: { defaultMessage: 'Unable to Load Your Profile', id: 'K5MBZXJE' } });

/** Right after the first sign-in the app doesn't know yet who its member is. */
export function WhenMemberKnown({ children }: { children: ReactNode }) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const isKnown = useAppSelector((state) => !!selectUserId(state));
  const hasFailed = useAppSelector(selectProfileStatus) === 'failed';
  if (isKnown) return children;
  if (!hasFailed) return <Loading />;
  return <FailedLoad onRetry={() => void dispatch(fetchMyProfileThunk())} title={formatMessage(messages.failed)} />;
}
