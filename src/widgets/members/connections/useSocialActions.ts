import { useIntl } from 'react-intl';

import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { defineMessages } from '@/utils/defineMessages';

import { useFollowActions } from './useFollowActions';
import { useFriendActions } from './useFriendActions';
import { useMuteUserActions } from './useMuteUserActions';

export const messages = defineMessages({
  follow: { defaultMessage: 'Follow', id: 'ieGrWod3' },
  unfollow: { defaultMessage: 'Unfollow', id: 'izWS4Jfn' },
  following: { defaultMessage: 'Following', id: 'cPIKU2Qd' },
  pending: { defaultMessage: 'Requested', id: 'jDG/zHUM' },
  friends: { defaultMessage: 'Friends', id: 'NUknhDtO' },
  unfollowThisUser: { defaultMessage: 'Unfollow this user', id: 'qxL5g3tU' },
  connectAsAFriend: { defaultMessage: 'Send a friend request', id: 'L9cdkiZh' },
  blockThisUser: { defaultMessage: 'Block', id: 'Up5U7Ko8' },
  unblockThisUser: { defaultMessage: 'Unblock this user', id: 'cotg7uqj' },
  unfriendUser: { defaultMessage: 'Unfriend user', id: 'V0dbspV2' },
  cancelFriendRequest: { defaultMessage: 'Cancel friend request', id: 'Xtf377RQ' },
});

/** The connection to another member, with the menu items that change it. */
export function useSocialActions(userId: number, username: string) {
  const { formatMessage } = useIntl();
  const { isFriend, isFollowing, isRequested, isBlocked } = useUserConnectionStatus(userId);
  const { handleFollow, handleUnfollow, isLoading: isFollowLoading } = useFollowActions();
  const { handleFriend, handleUnfriend, isLoading: isFriendLoading } = useFriendActions();
  const { handleMute, handleUnmute, isLoading: isMuteLoading } = useMuteUserActions();

  const option = (icon: string, label: keyof typeof messages, change: (userId: number, name: string) => unknown) => ({
    icon,
    label: formatMessage(messages[label]),
    onPress: () => void change(userId, username),
  });

  const friendOption = () => {
    if (isFriend) return option('Users', 'unfriendUser', handleUnfriend);
    if (isRequested) return option('Users', 'cancelFriendRequest', handleUnfriend);
    return option('Users', 'connectAsAFriend', handleFriend);
  };

  const options = [
    isFollowing ? option('UserMinus', 'unfollowThisUser', handleUnfollow) : option('UserPlus', 'follow', handleFollow),
    friendOption(),
    isBlocked
      ? option('WarningOctagon', 'unblockThisUser', handleUnmute)
      : option('WarningOctagon', 'blockThisUser', handleMute),
  ];

  const isLoading = isFollowLoading || isFriendLoading || isMuteLoading;
  return { isFriend, isFollowing, isRequested, isBlocked, isLoading, options };
}
