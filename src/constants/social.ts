/** The tabs of a member's friends and followers, by which links name them. */
export const SocialCenterTab = { FRIENDS: 'FRIENDS', FOLLOWING: 'FOLLOWING', FOLLOWERS: 'FOLLOWERS' } as const;
export type SocialCenterTab = keyof typeof SocialCenterTab;

/** The same for what a member has written. */
export const ActivitiesTab = { REVIEWS: 'REVIEWS', COMMENTS: 'COMMENTS' } as const;
export type ActivitiesTab = keyof typeof ActivitiesTab;
