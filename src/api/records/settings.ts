import type { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';
import type { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';

/** Answer of GET `/settings/privacy`. */
export type PrivacySettingsResponse = {
  GS_AcceptComments: AcceptComments;
  ProfileDisplay: ProfileDisplay;
  fRealName: number;
  HideBottleCount: number;
};

/** Body of PUT `/settings/privacy`. */
export type PrivacySettings = {
  acceptComments: AcceptComments;
  profileDisplay: ProfileDisplay;
  browseable: Browseable;
  realName: 0 | 1;
  hideBottleCount: 0 | 1;
};

/** Body of PUT `/settings/display`. What is absent stays as it is. */
export type DisplaySettingsUpdate = {
  lcid?: number;
  defaultCurrency?: string;
  storeName?: string;
  location?: string;
  priceDisplay?: PriceDisplayOptions;
  drinkabilityFormula?: DrinkabilityFormula;
  showFABAnimation?: 0 | 1;
};

/** Answer of GET and PUT `/v2/settings/alerts`. */
export type AlertSettings = {
  wineInsights: boolean;
  wineInsightsPush: boolean;
  productTips: boolean;
  siteNews: boolean;
  productUpdates: boolean;
  partnerOffers: boolean;
  accountUpdatesPush: boolean;
  friendRequest: boolean;
  friendRequestPush: boolean;
  newComment: boolean;
  newCommentPush: boolean;
  publicMessage: boolean;
};

/** Body of PUT `/settings/onboarding`. What is absent stays as it is. */
export type OnboardingAnswers = {
  /** The JSON text of a sorted list. */
  userIntention?: string;
  collectionSize?: string;
};
