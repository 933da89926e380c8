import { useState } from 'react';

import { fetchUserProfileThunk } from '@/store/members/connectionThunks';
import { getUserRelationshipStatus, RelationshipType } from '@/store/members/model/profileFields';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useInAppMessagesContext } from '@/widgets/inbox/InAppMessagesProvider';

const messages = defineMessages({
  notAccepted: { defaultMessage: 'There was an error accepting a friend request from {name}.', id: '1YP7+xYv' },
});

/** `dismiss` deletes the message. */
export function useAcceptRequest(dismiss: () => Promise<void>) {
  const dispatch = useAppDispatch();
  const { handleFriend, isFriendActionLoading } = useInAppMessagesContext();
  const { sendSaveError } = useSnackbar();
  const [isChecking, setIsChecking] = useState(false);

  /**
   * Never rejects; resolves to whether the request was accepted. If there is none any more, as after denying it, only
   * dismisses the message: `handleFriend` would send one to the other member.
   */
  const accept = async (iUser: number, name: string) => {
    setIsChecking(true);
    // The list of requests may be stale, or may have failed to load.
    const action = await dispatch(fetchUserProfileThunk(iUser));
    setIsChecking(false);
    const profile = fetchUserProfileThunk.fulfilled.match(action) ? action.payload : undefined;
    if (!profile || profile.error !== undefined) {
      sendSaveError(messages.notAccepted, { name });
      return false;
    }
    if (getUserRelationshipStatus(profile).includes(RelationshipType.FRIEND_REQUEST_INCOMING)) {
      return handleFriend(iUser, name);
    }
    await dismiss();
    return false;
  };

  return { accept, isAccepting: isChecking || isFriendActionLoading };
}
