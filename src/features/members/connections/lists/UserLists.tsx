import { defineMessages } from '@/utils/defineMessages';

import { EmptyMemberList } from '../../EmptyMemberList';
import { ListFollowButton } from '../buttons/FollowButtons';
import { failures } from '../connectionMessages';
import { ConnectionList, type ConnectionListProps } from './ConnectionList';

const notConnected = defineMessages({
  message: { defaultMessage: "Connect with them to see what they're drinking and collecting.", id: '/oDmN6sc' },
});

const friends = defineMessages({
  title: { defaultMessage: "They haven't added any friends", id: 'xXuaTS2g' },
  connected: { defaultMessage: "Check back later to see if they've added any friends.", id: 'xCAQto3G' },
});

const following = defineMessages({
  title: { defaultMessage: "They don't follow anyone", id: 'uE/H6be0' },
  connected: { defaultMessage: "Check back later to see if they've followed anyone.", id: 'MBOZmPhE' },
});

const followers = defineMessages({
  title: { defaultMessage: 'Be their first follower!', id: '6WM7W//Z' },
  connected: { defaultMessage: 'Check back later to see if someone has followed them.', id: 'Xh/Idhq5' },
});

type UserListProps = ConnectionListProps & { userId: number };

const createUserList = (failure: typeof failures.friends, empty: typeof friends) =>
  function UserList({ userId, ...props }: UserListProps) {
    return (
      <ConnectionList
        {...props}
        ActionButton={ListFollowButton}
        emptyState={
          <EmptyMemberList {...empty} icon="UsersThree" notConnected={notConnected.message} userId={userId} />
        }
        failure={failure}
      />
    );
  };

/** Another member's connections. An action on one of them changes its button, not the list. */
export const UserFriendsList = createUserList(failures.friends, friends);
export const UserFollowingList = createUserList(failures.following, following);
export const UserFollowersList = createUserList(failures.followers, followers);
