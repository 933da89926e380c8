// The service's codes. Some levels have another code in `Browseable` than in `ProfileDisplay` and `AcceptComments`.

/** Who may browse the member's cellar. */
export const Browseable = {
  EVERYONE: 0,
  ALL_REGISTERED: 10,
  FRIENDS_AND_FOLLOWERS: 15,
  FRIENDS: 20,
  NO_ONE: 30,
} as const;
export type Browseable = (typeof Browseable)[keyof typeof Browseable];

/** Who may see the member's profile. */
export const ProfileDisplay = {
  EVERYONE: 0,
  ALL_REGISTERED: 10,
  FRIENDS_AND_FOLLOWERS: 20,
  FRIENDS: 30,
  NO_ONE: 40,
} as const;
export type ProfileDisplay = (typeof ProfileDisplay)[keyof typeof ProfileDisplay];

/** Who may comment on the member's tasting notes. */
export const AcceptComments = {
  ALL_REGISTERED: 10,
  FRIENDS_AND_FOLLOWERS: 20,
  FRIENDS: 30,
  NO_ONE: 40,
} as const;
export type AcceptComments = (typeof AcceptComments)[keyof typeof AcceptComments];

export const NotifyMethod = { WEB_ONLY: 10, EMAIL: 30 } as const;
export type NotifyMethod = (typeof NotifyMethod)[keyof typeof NotifyMethod];

/** `PermissionStatus` of another member whose profile is hidden from this one. */
export const USER_PROFILE_HIDDEN = 0;

/** Another member's cellar is visible when `CanBrowseCellar` is greater than this. */
export const USER_COLLECTION_HIDDEN = 0;
