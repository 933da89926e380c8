import { muteUserThunk, unmuteUserThunk } from '@/store/members/connectionThunks';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { useConfirmChange } from './useConfirmChange';
import { useMemberConnectionChange } from './useMemberConnectionChange';

const messages = defineMessages({
  muted: { defaultMessage: 'You have muted {name}.', id: 'BF5OpROs' },
  notMuted: { defaultMessage: 'There was an error muting {name}.', id: 'EwYrK0Vl' },
  unmuted: { defaultMessage: 'You have unmuted {name}.', id: 'zIhqbWa0' },
  notUnmuted: { defaultMessage: 'There was an error unmuting {name}.', id: 'GKQyLZAy' },
});

const question = defineMessages({
  title: { defaultMessage: 'Block', id: 'Up5U7Ko8' },
  description: { defaultMessage: 'If you change your mind, you’ll need to follow this user again.', id: 'a4zm3XAJ' },
});

/** Muting, which members know as blocking. Screens that use it need `withConfirmationModal`. */
export function useMuteUserActions() {
  const dispatch = useAppDispatch();
  const confirm = useConfirmChange();
  const { change, isLoading } = useMemberConnectionChange();

  const handleMute = (userId: number, name: string) =>
    confirm(question, () =>
      change({
        userId,
        name,
        run: () => dispatch(muteUserThunk({ userId })).unwrap(),
        succeeded: messages.muted,
        failed: messages.notMuted,
      }),
    );

  const handleUnmute = (userId: number, name: string) =>
    change({
      userId,
      name,
      run: () => dispatch(unmuteUserThunk({ userId })).unwrap(),
      succeeded: messages.unmuted,
      failed: messages.notUnmuted,
    });

  return { handleMute, handleUnmute, isLoading };
}
