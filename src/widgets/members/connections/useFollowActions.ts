import { ACTIONS, EVENTS } from '@/constants/analytics';
import { followUserThunk, unfollowUserThunk } from '@/store/members/connectionThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useMemberConnectionChange, type ConnectionOptions } from './useMemberConnectionChange';

const messages = defineMessages({
  followed: { defaultMessage: 'You are following {name}.', id: 'XMwtR6/Y' },
  notFollowed: { defaultMessage: 'There was an error following {name}.', id: 'ErakIY67' },
  unfollowed: { defaultMessage: 'You have unfollowed {name}.', id: 'zUxZswMx' },
  notUnfollowed: { defaultMessage: 'There was an error unfollowing {name}.', id: '9T+ToHva' },
});

/** The handlers never reject. They resolve to whether the change succeeded. */
export function useFollowActions(options?: ConnectionOptions) {
  const dispatch = useAppDispatch();
  const { change, isLoading } = useMemberConnectionChange(options);

  const handleFollow = (userId: number, name: string, profilePhotoUrl?: string | null) =>
    change({
      userId,
      name,
      run: () => dispatch(followUserThunk({ userId, name, profilePhotoUrl })).unwrap(),
      succeeded: messages.followed,
      failed: messages.notFollowed,
      event: { name: EVENTS.FOLLOW_USER, action: ACTIONS.FOLLOW },
    });

  const handleUnfollow = (userId: number, name: string) =>
    change({
      userId,
      name,
      run: () => dispatch(unfollowUserThunk({ userId })).unwrap(),
      succeeded: messages.unfollowed,
      failed: messages.notUnfollowed,
      event: { name: EVENTS.UNFOLLOW_USER, action: ACTIONS.UNFOLLOW },
    });

  return { handleFollow, handleUnfollow, isLoading };
}
