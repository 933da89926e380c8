import type { MyProfile, ProfilePreferences } from '@/api/records/profile';
import { ENGLISH_LCID, ENGLISH_US } from '@/constants/locale';
import { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';

/** Until the first answer of a session nobody knows these. */
type Unknown = 'iUser' | 'isEmailValid' | 'isEmailBounced' | 'isInBetaList';

export type OwnProfile = Omit<MyProfile, Unknown> & Partial<Pick<MyProfile, Unknown>>;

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
  Browseable: 0 as MyProfile['Browseable'],
  CanBrowseCellar: 0,
  PermissionStatus: 0,
  fHideBottleCount: 0,
  SignedUp: '',
  Bottles: 0,
  Pending: 0,
  Consumed: 0,
  Purchased: 0,
  Notes: 0,
  Comments: 0,
  AllWine: 0,
  NoteViews: 0,
  Lists: 0,
  PublicLists: 0,
  Votes: 0,
  Buddies: 0,
  Fans: 0,
  TransactDate: '',
  LCID: ENGLISH_LCID,
  LocaleString: ENGLISH_US,
  CurrencyCode: 'USD',
  City: '',
  Province: '',
  Country: '',
  Biography: '',
  FavoriteRegion: '',
  DreamWine: '',
  RSSNote: '',
  RSSInv: '',
  ProfilePhotoUrl: null,
  ProfilePhotoThumbnailUrl: null,
  ProfilePhotoWidth: 1,
  ProfilePhotoHeight: 1,
  FrillURL: '',
  PWHash: '',
  UserIntention: '',
  Preferences: defaultProfilePreferences,
  FeatureMemberships: [],
  AllFeatureFlags: [],
};
