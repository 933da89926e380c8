/** Tabs of a member's friends and followers, as named in links. */
export const SocialCenterTab = { FRIENDS: 'FRIENDS', FOLLOWING: 'FOLLOWING', FOLLOWERS: 'FOLLOWERS' } as const;
export type SocialCenterTab = keyof typeof SocialCenterTab;

/** The same for a member's reviews and comments. */
export const ActivitiesTab = { REVIEWS: 'REVIEWS', COMMENTS: 'COMMENTS' } as const;
export type ActivitiesTab = keyof typeof ActivitiesTab;
