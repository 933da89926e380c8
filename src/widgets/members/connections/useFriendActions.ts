import { useStore } from 'react-redux';

import { ACTIONS, EVENTS } from '@/constants/analytics';
import { selectPendingFriendById } from '@/store/members/connectionSelectors';
import { friendUserThunk, unfriendUserThunk } from '@/store/members/connectionThunks';
import { useAppDispatch, type RootState } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmChange } from './useConfirmChange';
import { useMemberConnectionChange, type ConnectionOptions } from './useMemberConnectionChange';

const messages = defineMessages({
  requested: { defaultMessage: 'You have sent a friend request to {name}.', id: 'caByCIk8' },
  notRequested: { defaultMessage: 'There was an error sending a friend request to {name}.', id: 'Jhm8d7rl' },
  accepted: { defaultMessage: "You accepted {name}'s friend request.", id: 'hvmeXV2n' },
  notAccepted: { defaultMessage: 'There was an error accepting a friend request from {name}.', id: '1YP7+xYv' },
  unfriended: { defaultMessage: 'You have disconnected from {name}.', id: 'Z/GFdC9I' },
  notUnfriended: { defaultMessage: 'There was an error disconnecting from {name}.', id: '2G7ARh6v' },
});

const question = defineMessages({
  title: { defaultMessage: 'Unfriend', id: 'DJoYhge/' },
  description: {
    defaultMessage: "If you change your mind, you'll need to request to connect as a friend again.",
    id: '1W16t7LX',
  },
});

/** Screens that use it need `withConfirmationModal`. */
export function useFriendActions(options?: ConnectionOptions) {
  const dispatch = useAppDispatch();
  const store = useStore<RootState>();
  const confirm = useConfirmChange();
  const { change, isLoading } = useMemberConnectionChange(options);

  /** Sends a friend request, or accepts the other member's. Never rejects; resolves to whether it succeeded. */
  const handleFriend = (userId: number, name: string) => {
    const isAccepting = Boolean(selectPendingFriendById(store.getState(), userId));
    return change({
      userId,
      name,
      run: () => dispatch(friendUserThunk({ userId })).unwrap(),
      succeeded: isAccepting ? messages.accepted : messages.requested,
      failed: isAccepting ? messages.notAccepted : messages.notRequested,
      event: { name: EVENTS.FRIEND_USER, action: ACTIONS.FRIEND },
    });
  };

  /** Ends a friendship or cancels a request, after a confirmation. */
  const handleUnfriend = (userId: number, name: string, onEnd?: (hasSucceeded: boolean) => void) =>
    confirm(
      question,
      () =>
        change({
          userId,
          name,
          run: () => dispatch(unfriendUserThunk({ userId })).unwrap(),
          succeeded: messages.unfriended,
          failed: messages.notUnfriended,
          event: { name: EVENTS.UNFRIEND_USER, action: ACTIONS.UNFRIEND },
        }),
      onEnd,
    );

  return { handleFriend, handleUnfriend, isLoading };
}
