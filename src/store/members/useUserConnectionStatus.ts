import { useAppSelector } from '@/store/store';

import { selectFollowingById, selectFriendById, selectOutgoingFriendRequestByUserId } from './connectionSelectors';
import { selectProfileById } from './userProfileSlice';

export function useUserConnectionStatus(iUser: number) {
  const isFriend = useAppSelector((state) => Boolean(selectFriendById(state, iUser)));
  const isFollowing = useAppSelector((state) => Boolean(selectFollowingById(state, iUser)));
  const isRequested = useAppSelector((state) => Boolean(selectOutgoingFriendRequestByUserId(state, iUser)));
  const isBlocked = useAppSelector((state) => Boolean(selectProfileById(iUser)(state)?.iIgnore));
  return { isFriend, isFollowing, isRequested, isBlocked, isConnected: isFriend || isFollowing };
}
