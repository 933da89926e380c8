import type { Browseable } from '@/constants/privacy';

import type { ShortWineIdentity } from './identity';

/** Row of the member lists. Recommended members add place and campaign. */
export type MemberSummary = {
  iUser: number;
  Name: string;
  ProfilePhotoUrl: string | null;
  Notes: number;
  Bottles: number;
  City?: string;
  Country?: string;
  Campaign?: string;
};

/** How the asking member and another one stand to each other. Any number but 0 means yes, like 0 an absent one no. */
export type MemberRelations = {
  /** I follow. */
  iFavorite: number;
  /** I ignore. */
  iIgnore: number;
  /** I offered my friendship. */
  iBuddyGiven: number;
  /** They offered theirs. */
  iBuddyReceived: number;
  iBuddyDeclined: number;
};

/** Row of GET `/search/users`. */
export type MemberSearchResult = Pick<MemberRelations, 'iFavorite' | 'iBuddyGiven' | 'iBuddyReceived'> & {
  iUser: number;
  Name: string;
  City?: string;
  Province?: string;
  Country?: string;
  Bottles: number;
  Notes: number;
  fHideBottleCount: number;
  /** A file name, not an address. */
  ProfilePhotoFileName?: string;
  /** They follow me. */
  iFollower: number;
};

export type MemberCounts = {
  /** In the cellar. */
  Bottles: number;
  Pending: number;
  Consumed: number;
  Purchased: number;
  Notes: number;
  Comments: number;
  /** Followers. */
  Fans: number;
  /** Friends. */
  Buddies: number;
};

/** What a member tells about themselves. A text that was never filled may hold its placeholder. */
export type ProfileTexts = {
  City: string;
  Province: string;
  Country: string;
  Biography: string;
  FavoriteRegion: string;
  DreamWine: string;
};

/** Answer of GET `/search/users`. */
export type MemberSearchResponse = { Results: MemberSearchResult[]; Summary: { Rows: number } };

/** Answer of GET `/social/user/{iUser}`. */
export type UserProfile = MemberCounts &
  Partial<MemberRelations> &
  ProfileTexts & {
    iUser: number;
    Name: string;
    ProfilePhotoUrl: string | null;
    SignedUp: string;
    /** Whom that member follows. */
    UserIsFanOfList: MemberSummary[];
    fHideBottleCount: number;
    Browseable: Browseable;
    CanBrowseCellar: number;
    /** 0 when the profile is closed to the asking member. */
    PermissionStatus: number;
  };

/** Another member's bottle, as GET `/users/{iUser}/wines` tells of it. */
export type MemberBottle = ShortWineIdentity & {
  /** The wine's label. */
  ImageFileName?: string;
  /** The owner's last score, 0 for none. */
  PScore: number;
  /** How many notes the community has on the wine. */
  CNotes?: number;
};

export type MemberBottlesResponse = { Results?: MemberBottle[] };
