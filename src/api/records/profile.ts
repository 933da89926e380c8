import type { Browseable } from '@/constants/privacy';
import type { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';

import type { MemberCounts, ProfileTexts } from './member';

export type ProfilePreferences = {
  /** "Not Specified" for none, as in `DefaultStoreName`. */
  DefaultStorageLocation: string;
  DefaultStoreName: string;
  PriceDisplay: PriceDisplayOptions;
  ShowPrice: boolean;
  ShowValue: boolean;
  /** One of `notesSortByValues`, 0 for none. */
  NoteSortPersonal: number;
  NoteSortCommunity: number;
  DrinkabilityFormula: DrinkabilityFormula;
  ShowFABAnimation: number;
};

export type FeatureMembership = {
  iFeatureMembership: number;
  name: string;
  displayName: string;
  description?: string;
  url?: string;
  isEnabled: boolean;
  isToggleAvailable: boolean;
};

/** Answer of GET `/my/profile`. */
export type MyProfile = MemberCounts &
  ProfileTexts & {
    iUser: number;
    Name: string;
    FullName: string;
    Email: string;
    PWHash: string;
    isEmailValid: boolean;
    isEmailBounced: boolean;
    isInBetaList: boolean;
    SignedUp: string;
    TransactDate: string;
    AllWine: number;
    NoteViews: number;
    Lists: number;
    PublicLists: number;
    Votes: number;
    Browseable: Browseable;
    CanBrowseCellar: number;
    PermissionStatus: number;
    fHideBottleCount: number;
    LCID: number;
    LocaleString: string;
    CurrencyCode: string;
    iProfilePhoto?: number;
    ProfilePhotoUrl: string | null;
    ProfilePhotoThumbnailUrl: string | null;
    ProfilePhotoWidth: number;
    ProfilePhotoHeight: number;
    FrillURL: string;
    RSSNote: string;
    RSSInv: string;
    /** The JSON text of a sorted list: "[]" when skipped, "" when never answered. */
    UserIntention: string;
    CollectionSize?: string;
    Preferences: ProfilePreferences;
    FeatureMemberships: FeatureMembership[];
    /** Features that are off unless a membership enables them. */
    AllFeatureFlags: string[];
  };

/** Body of PUT `/my/profile`: the texts come all or none, the others one by one. */
export type ProfileChanges =
  | { [Text in keyof ProfileTexts as Uncapitalize<Text>]: string }
  | { fullname?: string; email?: string; name?: string; password?: string };
