/** Determines the look and the buttons of an inbox message. */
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

/** Action of a button that the message itself defines. */
export const IterableInAppMessageActionType = {
  Default: 'Default',
  AcceptFriendRequest: 'AcceptFriendRequest',
  DismissFriendRequest: 'DismissFriendRequest',
} as const;
