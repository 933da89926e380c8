import type { MyProfile, ProfilePreferences } from '@/api/records/profile';
import { ENGLISH_LCID } from '@/constants/locale';
import { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';

/** `iUser` is unknown until the first response of a session. */
export type OwnProfile = Omit<MyProfile, 'iUser'> & Partial<Pick<MyProfile, 'iUser'>>;

export const defaultProfilePreferences: ProfilePreferences = {
  DefaultStorageLocation: '',
  DefaultStoreName: '',
  NoteSortPersonal: 0,
  NoteSortCommunity: 0,
  PriceDisplay: PriceDisplayOptions.HIDE,
  ShowPrice: false,
  ShowValue: false,
  ShowFABAnimation: 1,
  DrinkabilityFormula: DrinkabilityFormula.Available,
};

export const defaultProfile: OwnProfile = {
  Name: '',
  FullName: '',
  Email: '',
  Browseable: 0,
  fHideBottleCount: 0,
  SignedUp: '',
  Bottles: 0,
  Pending: 0,
  Consumed: 0,
  Purchased: 0,
  Notes: 0,
  Comments: 0,
  Buddies: 0,
  Fans: 0,
  LCID: ENGLISH_LCID,
  CurrencyCode: 'USD',
  City: '',
  Province: '',
  Country: '',
  Biography: '',
  FavoriteRegion: '',
  DreamWine: '',
  ProfilePhotoUrl: null,
  ProfilePhotoThumbnailUrl: null,
  FrillURL: '',
  PWHash: '',
  UserIntention: '',
  Preferences: defaultProfilePreferences,
  FeatureMemberships: [],
  AllFeatureFlags: [],
};
