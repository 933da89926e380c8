/** `ObjectType` of the items of an activity feed. */
export const ACTIVITY_POSTS = {
  PURCHASE: 'Purchase',
  CONSUMED: 'Consumed',
  COMMENT: 'Comment',
  NOTE: 'Note',
} as const;
export type ActivityPost = (typeof ACTIVITY_POSTS)[keyof typeof ACTIVITY_POSTS];

export const ACTIVITY_FEEDS = {
  FOR_YOU: 'For_You_Activity_Feed',
  FOLLOWING: 'Following_Activity_Feed',
  ACTIVITY: 'General_Activity_Feed',
} as const;
