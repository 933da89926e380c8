/** Decides what a message of the inbox looks like and offers. */
export const IterableInAppMessageType = {
  Default: 'Default',
  FriendRequest: 'FriendRequest',
  PendingReceipt: 'PendingReceipt',
  PendingBulkImport: 'PendingBulkImport',
  FriendRequestAccepted: 'FriendRequestAccepted',
  NewFollower: 'NewFollower',
  CommentOnNoteYouCommentedOn: 'CommentOnNoteYouCommentedOn',
  NewCommentOnNote: 'NewCommentOnNote',
} as const;

/** What a button that a message brings along does. */
export const IterableInAppMessageActionType = {
  Default: 'Default',
  AcceptFriendRequest: 'AcceptFriendRequest',
  DismissFriendRequest: 'DismissFriendRequest',
} as const;
