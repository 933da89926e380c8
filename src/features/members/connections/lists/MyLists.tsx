import { useIntl, type MessageDescriptor } from 'react-intl';

import type { MemberSummary } from '@/api/records/member';
import { ROUTES } from '@/constants/routes';
import { EmptyScreen } from '@/design-system/callouts/EmptyScreen';
import { defineMessages } from '@/utils/defineMessages';
import { RecommendedConnections } from '@/widgets/members/RecommendedConnections';

import { ToggleFollowingButton, UnfollowButton } from '../buttons/FollowButtons';
import { FriendRequestButtons } from '../buttons/FriendRequestButtons';
import { failures } from '../connectionMessages';
import { ConnectionList, type ConnectionListProps } from './ConnectionList';

const messages = defineMessages({
  noFriends: { defaultMessage: "You haven't added any friends", id: 'QT0xxq2H' },
  noFriendsMessage: {
    defaultMessage: "Connect with your friends to see what they're drinking and collecting.",
    id: 'HPP2eOHO',
  },
  noFollowing: { defaultMessage: "You don't follow anyone", id: 'lWl8AWff' },
  noFollowingMessage: {
    defaultMessage: "Connect with fellow wine lovers to see what they're drinking and collecting.",
    id: 'UB+YYDFR',
  },
  noFollowers: { defaultMessage: 'Inspire others to follow you', id: 'rjVDcxDh' },
  noFollowersMessage: {
    defaultMessage: 'Sharing your wine experiences can inspire fellow wine lovers to follow you.',
    id: 'UsUsFJOL',
  },
});

const analyticsMeta = { screen_name: ROUTES.MY_SOCIAL };

type EmptyConnectionsProps = { title: MessageDescriptor; message: MessageDescriptor; offer: 'friend' | 'follow' };

/** Empty state that recommends members. */
function EmptyConnections({ title, message, offer }: EmptyConnectionsProps) {
  const { formatMessage } = useIntl();
  return (
    <>
      <EmptyScreen icon="UsersThree" message={formatMessage(message)} title={formatMessage(title)} />
      <RecommendedConnections analyticsMeta={analyticsMeta} profileTileType={offer} />
    </>
  );
}

type MyFriendsListProps = ConnectionListProps & {
  /** Members who have sent a friend request. */
  pendingFriends: readonly MemberSummary[];
};

export function MyFriendsList({ members, pendingFriends, ...props }: MyFriendsListProps) {
  // The lists are fetched separately: a request may have been accepted in between.
  const requesterIds = new Set(pendingFriends.map(({ iUser }) => iUser));
  return (
    <ConnectionList
      {...props}
      ActionButton={FriendRequestButtons}
      emptyState={<EmptyConnections message={messages.noFriendsMessage} offer="friend" title={messages.noFriends} />}
      failure={failures.friends}
      members={[...pendingFriends, ...members.filter(({ iUser }) => !requesterIds.has(iUser))]}
    />
  );
}

export const MyFollowingList = (props: ConnectionListProps) => (
  <ConnectionList
    {...props}
    ActionButton={UnfollowButton}
    emptyState={<EmptyConnections message={messages.noFollowingMessage} offer="follow" title={messages.noFollowing} />}
    failure={failures.following}
  />
);

export const MyFollowersList = (props: ConnectionListProps) => (
  <ConnectionList
    {...props}
    ActionButton={ToggleFollowingButton}
    emptyState={<EmptyConnections message={messages.noFollowersMessage} offer="follow" title={messages.noFollowers} />}
    failure={failures.followers}
  />
);
