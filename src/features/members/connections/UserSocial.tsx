import { useIntl } from 'react-intl';

import { SocialCenterTab } from '@/constants/social';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { oneOfOrFirst, optional, text, integer } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { useMemberProfile } from '@/store/members/useMemberProfile';

import { UserNotFound } from '../UserNotFound';
import { useSearchHeader } from '../useSearchHeader';
import { useSearchText } from '../useSearchText';
import { searchMessages } from './connectionMessages';
import { UserSocialCenter } from './UserSocialCenter';

type UserSocialProps = { userId: number; initialTab: SocialCenterTab; launchQuery?: string };

function SocialOfUser({ userId, initialTab, launchQuery }: UserSocialProps) {
  const { formatMessage } = useIntl();
  const { profile, status, reload } = useMemberProfile(userId);
  const { text: query, changeText } = useSearchText(launchQuery);
  useSearchHeader({
    onChangeQuery: changeText,
    placeholder: formatMessage(searchMessages.placeholder),
    title: profile?.Name,
  });
  if (status === 'notFound') return <UserNotFound />;
  const reloadProfile = status === 'failed' ? reload : undefined;
  return <UserSocialCenter {...{ initialTab, profile, query, reloadProfile, userId }} />;
}

/** Another member's friends, followers and those whom they follow. */
export const UserSocial = withConfirmationModal(
  withRouteParams(
    { userId: integer, initialTab: oneOfOrFirst(Object.values(SocialCenterTab)), launchQuery: optional(text) },
    (params) => <SocialOfUser key={params.userId} {...params} />,
  ),
);
