import { useIntl, type MessageDescriptor } from 'react-intl';

import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';
import { selectProfileById } from '@/store/members/userProfileSlice';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { useAppSelector } from '@/store/store';
import { FollowButton } from '@/widgets/members/connections/FollowButton';

type EmptyMemberListProps = {
  userId: number;
  icon: string;
  title: MessageDescriptor;
  /** For friends and followers of this member, who see their news anyway. */
  connected: MessageDescriptor;
  notConnected: MessageDescriptor;
};

/** Empty state of another member's list, with a button to follow them. */
export function EmptyMemberList({ userId, icon, title, connected, notConnected }: EmptyMemberListProps) {
  const { formatMessage } = useIntl();
  const { colors } = useCustomTheme();
  const { isConnected } = useUserConnectionStatus(userId);
  const username = useAppSelector(selectProfileById(userId))?.Name;
  return (
    <EmptyScreen
      buttons={
        !isConnected && (
          <FollowButton buttonColor={colors.white} size="md" userId={userId} username={username} variant="secondary" />
        )
      }
      icon={icon}
      message={formatMessage(isConnected ? connected : notConnected)}
      title={formatMessage(title)}
    />
  );
}
