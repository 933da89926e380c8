import type { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';
import type { AcceptComments, Browseable, ProfileDisplay } from '@/constants/privacy';
import { flag, number, record, type Infer, type Reader } from '@/utils/parsing/schema';

/** Rejects an empty record, which the service may send with a success status. */
const nonEmpty =
  <Fields extends object>(read: Reader<Fields>): Reader<Fields> =>
  (response) => {
    const fields = read(response);
    return fields && Object.keys(fields).length ? fields : undefined;
  };

/** Response of GET `/settings/privacy`. Keeps a level that the app doesn't know: the form then selects no option. */
export const privacySettings = nonEmpty(
  record({
    GS_AcceptComments: number as Reader<AcceptComments>,
    ProfileDisplay: number as Reader<ProfileDisplay>,
    fRealName: flag,
    HideBottleCount: flag,
  }),
);
export type PrivacySettingsResponse = Infer<typeof privacySettings>;

/** Body of PUT `/settings/privacy`. */
export type PrivacySettings = {
  acceptComments: AcceptComments;
  profileDisplay: ProfileDisplay;
  browseable: Browseable;
  realName: 0 | 1;
  hideBottleCount: 0 | 1;
};

/** Body of PUT `/settings/display`. Absent fields stay unchanged. */
export type DisplaySettingsUpdate = {
  lcid?: number;
  defaultCurrency?: string;
  storeName?: string;
  location?: string;
  priceDisplay?: PriceDisplayOptions;
  drinkabilityFormula?: DrinkabilityFormula;
  showFABAnimation?: 0 | 1;
};

/** The app hides the switches of missing settings, and shows invalid ones as off. */
const alert = (value: unknown) => (value === undefined ? undefined : (flag(value) ?? false));

const alerts = {
  wineInsights: alert,
  wineInsightsPush: alert,
  productTips: alert,
  siteNews: alert,
  productUpdates: alert,
  partnerOffers: alert,
  accountUpdatesPush: alert,
  friendRequest: alert,
  friendRequestPush: alert,
  newComment: alert,
  newCommentPush: alert,
  publicMessage: alert,
};
export type AlertSettings = Record<keyof typeof alerts, boolean>;

/** Response of GET and PUT `/v2/settings/alerts`. */
export const alertSettings = nonEmpty(record(alerts));

/** Body of PUT `/settings/onboarding`. Absent fields stay unchanged. */
export type OnboardingAnswers = {
  /** A sorted list as JSON. */
  userIntention?: string;
  collectionSize?: string;
};
