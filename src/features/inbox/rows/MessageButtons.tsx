import { useIntl } from 'react-intl';
import { StyleSheet } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { InboxMessage, InboxMessageAction } from '@/api/records/inboxMessage';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { IterableInAppMessageActionType } from '@/constants/inboxMessages';
import { ROUTES } from '@/constants/routes';
import { Button } from '@/design-system/buttons/Button';
import { useSinglePress } from '@/design-system/pressables/useSinglePress';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { selectConnection } from '@/store/members/connectionSelectors';
import { useUserConnectionStatus } from '@/store/members/useUserConnectionStatus';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useFollowActions } from '@/widgets/members/connections/useFollowActions';

import { useAcceptRequest } from './useAcceptRequest';
import { useDismissMessage } from './useDismissMessage';
import { useOpenMessage } from './useOpenMessage';

const messages = defineMessages({
  accept: { defaultMessage: 'Accept', id: 'sjzLbXqR' },
  dismiss: { defaultMessage: 'Dismiss', id: 'TDaF6JVg' },
  follow: { defaultMessage: 'Follow', id: 'ieGrWod3' },
  unfollow: { defaultMessage: 'Unfollow', id: 'izWS4Jfn' },
  review: { defaultMessage: 'Review', id: 'R+J5oxt1' },
});

type ButtonsProps = { message: InboxMessage };
type RequesterProps = { iUser: number; name: string };

const getRequester = ({ content: { payload } }: InboxMessage): RequesterProps | undefined => {
  const iUser = payload.requesterId;
  return iUser ? { iUser, name: payload.requesterUsername ?? '' } : undefined;
};

function FollowToggle({ iUser, name }: RequesterProps) {
  const { formatMessage } = useIntl();
  const { isFollowing } = useUserConnectionStatus(iUser);
  const photo = useAppSelector((state) => selectConnection(state, iUser)?.ProfilePhotoUrl);
  const { handleFollow, handleUnfollow, isLoading } = useFollowActions();
  const press = useSinglePress(() => (isFollowing ? handleUnfollow(iUser, name) : handleFollow(iUser, name, photo)));
  return (
    <Button
      label={formatMessage(isFollowing ? messages.unfollow : messages.follow)}
      loading={isLoading}
      onPress={press}
      size="sm"
      variant="secondary"
    />
  );
}

export function FollowerButtons({ message }: ButtonsProps) {
  const requester = getRequester(message);
  return requester && <FollowToggle {...requester} />;
}

function RequestButtons({ message, iUser, name }: ButtonsProps & RequesterProps) {
  const { formatMessage } = useIntl();
  const { isFriend } = useUserConnectionStatus(iUser);
  const { dismiss, isDismissing } = useDismissMessage(message.messageId);
  const { accept, isAccepting } = useAcceptRequest(dismiss);
  const isLoading = isAccepting || isDismissing;
  if (isFriend) return <FollowToggle iUser={iUser} name={name} />;
  return (
    <>
      <Button
        label={formatMessage(messages.accept)}
        loading={isLoading}
        onPress={() => void accept(iUser, name)}
        size="sm"
      />
      <Button
        label={formatMessage(messages.dismiss)}
        loading={isLoading}
        onPress={() => void dismiss()}
        size="sm"
        variant="secondary"
      />
    </>
  );
}

export function FriendRequestButtons({ message }: ButtonsProps) {
  const requester = getRequester(message);
  return requester && <RequestButtons message={message} {...requester} />;
}

/** `label` is the text of the row, for analytics. */
export function ReviewButton({ message, label }: ButtonsProps & { label: string }) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const openRoute = useOpenRoute();
  const { importBatchId } = message.content.payload;

  const review = () => {
    track(EVENTS.PRESS_ROW, {
      screen_name: ROUTES.BULK_IMPORTS_QUEUE,
      category: CATEGORIES.BULK_ACTION,
      action: ACTIONS.PRESS,
      entity: ENTITY.ROW,
      label,
      id: importBatchId,
    });
    if (importBatchId) openRoute(ROUTES.BULK_IMPORT_REVIEW, { importBatchId });
    else openRoute(ROUTES.BULK_IMPORTS_QUEUE);
  };

  return <Button label={formatMessage(messages.review)} onPress={review} size="sm" />;
}

/**
 * Returns the actions of the buttons that a message defines. Apart from those for friend requests, the first button
 * opens the message's target, if it has one, and the others dismiss the message.
 */
function useGetActionOnPress(message: InboxMessage) {
  const open = useOpenMessage(message);
  const { dismiss, isDismissing } = useDismissMessage(message.messageId);
  const { accept, isAccepting } = useAcceptRequest(dismiss);
  const requester = getRequester(message);

  const getActionOnPress = ({ type }: InboxMessageAction, index: number) => {
    if (type === IterableInAppMessageActionType.AcceptFriendRequest && requester) {
      return async () => {
        if (await accept(requester.iUser, requester.name)) await dismiss();
      };
    }
    return type !== IterableInAppMessageActionType.DismissFriendRequest && index === 0 && open ? open : dismiss;
  };
  return { getActionOnPress, isDismissing, isAccepting };
}

export function ActionButtons({ message }: ButtonsProps) {
  const { getActionOnPress, isDismissing, isAccepting } = useGetActionOnPress(message);
  return message.content.payload.actions?.map((action, index) => (
    <Button
      key={index}
      label={action.name}
      loading={isDismissing || (isAccepting && action.type !== IterableInAppMessageActionType.Default)}
      onPress={() => void getActionOnPress(action, index)()}
      size="sm"
      style={styles.action}
      variant={index ? 'secondary' : 'primary'}
    />
  ));
}

// The texts come from the service: long ones wrap within the row.
const styles = StyleSheet.create({ action: { flexShrink: 1 } });
