import type { ReactNode } from 'react';
import { useIntl, type IntlShape } from 'react-intl';

import type { InboxMessage } from '@/api/records/inboxMessage';
import { IterableInAppMessageType } from '@/constants/inboxMessages';
import { isValidDate, toLocalDateTimeString } from '@/localisation/dates';
import { defineMessages } from '@/utils/defineMessages';

import { ActionButtons, FollowerButtons, FriendRequestButtons, ReviewButton } from './MessageButtons';
import { MemberAvatar, PayloadIcon, RequesterAvatar } from './MessageIcon';

const messages = defineMessages({
  friendRequest: { defaultMessage: 'wants to be friends.', id: 'PdL097mf' },
  friendRequestAccepted: { defaultMessage: 'accepted your friend request.', id: 'OZbViXou' },
  newFollower: { defaultMessage: 'started following you.', id: 'eH/nsZk1' },
  receipt: { defaultMessage: 'Your receipt', id: 'I2rjk3jO' },
  bulkImport: { defaultMessage: 'Your bulk import', id: '55FFJsqp' },
  pendingImport: { defaultMessage: 'is ready to review.', id: 'Yy+QByG5' },
  commentOnOthersNote: { defaultMessage: "commented on {noteOwner}'s note for {wineName}.", id: 'kSUIs7Ug' },
  commentOnOwnNote: { defaultMessage: 'commented on your note for {wineName}.', id: 'hN3owgk4' },
});

type Item = { icon: ReactNode; title: string; subtitle: string; actionButtons?: ReactNode };
type GetItem = (message: InboxMessage, formatMessage: IntlShape['formatMessage']) => Item;

const getDefaultItem: GetItem = (message) => {
  const { inboxMetadata, content } = message;
  return {
    icon: <PayloadIcon icon={content.payload.icon} />,
    title: inboxMetadata.title,
    subtitle: inboxMetadata.subtitle,
    actionButtons: content.payload.actions?.length ? <ActionButtons message={message} /> : undefined,
  };
};

const getFriendRequestItem: GetItem = (message, formatMessage) => ({
  icon: <RequesterAvatar {...message.content.payload} />,
  title: message.inboxMetadata.title,
  subtitle: formatMessage(messages.friendRequest),
  actionButtons: <FriendRequestButtons message={message} />,
});

const getFriendRequestAcceptedItem: GetItem = ({ inboxMetadata, content }, formatMessage) => ({
  icon: <RequesterAvatar {...content.payload} />,
  title: inboxMetadata.title,
  subtitle: formatMessage(messages.friendRequestAccepted),
});

const getNewFollowerItem: GetItem = (message, formatMessage) => ({
  icon: <RequesterAvatar {...message.content.payload} />,
  title: message.inboxMetadata.title,
  subtitle: formatMessage(messages.newFollower),
  actionButtons: <FollowerButtons message={message} />,
});

const getPendingImportItem: GetItem = (message, formatMessage) => {
  const { icon, source } = message.content.payload;
  const title = formatMessage(source === 'BRISK' ? messages.receipt : messages.bulkImport);
  const subtitle = formatMessage(messages.pendingImport);
  const label = `${title} ${subtitle}`;
  return {
    icon: <PayloadIcon icon={icon} />,
    title,
    subtitle,
    actionButtons: <ReviewButton label={label} message={message} />,
  };
};

const getCommentItem = ({ inboxMetadata, content }: InboxMessage, subtitle: string): Item => {
  const { commenterName, commenterProfilePhotoUrl, wineName } = content.payload;
  return {
    icon: <MemberAvatar name={commenterName || inboxMetadata.title} photo={commenterProfilePhotoUrl} />,
    title: inboxMetadata.title,
    subtitle: wineName ? subtitle : inboxMetadata.subtitle,
  };
};

const getNewCommentOnNoteYouCommentedOnItem: GetItem = (message, formatMessage) => {
  const { noteOwnerName: noteOwner, wineName } = message.content.payload;
  return getCommentItem(message, formatMessage(messages.commentOnOthersNote, { noteOwner, wineName }));
};

const getNewCommentOnNoteItem: GetItem = (message, formatMessage) => {
  const { wineName } = message.content.payload;
  return getCommentItem(message, formatMessage(messages.commentOnOwnNote, { wineName }));
};

const builders = new Map<string, GetItem>([
  [IterableInAppMessageType.FriendRequest, getFriendRequestItem],
  [IterableInAppMessageType.FriendRequestAccepted, getFriendRequestAcceptedItem],
  [IterableInAppMessageType.NewFollower, getNewFollowerItem],
  [IterableInAppMessageType.PendingReceipt, getPendingImportItem],
  [IterableInAppMessageType.PendingBulkImport, getPendingImportItem],
  [IterableInAppMessageType.CommentOnNoteYouCommentedOn, getNewCommentOnNoteYouCommentedOnItem],
  [IterableInAppMessageType.NewCommentOnNote, getNewCommentOnNoteItem],
]);

/** Content of a message's row. Types that this version doesn't know show the texts of the service. */
export function useInAppMessageItem(message: InboxMessage) {
  const { formatMessage } = useIntl();
  const { createdAt, content } = message;
  const getItem = builders.get(content.payload.type) ?? getDefaultItem;
  return {
    ...getItem(message, formatMessage),
    timeString: isValidDate(createdAt) ? toLocalDateTimeString(createdAt) : '',
  };
}
