import { DrinkabilityFormula, PriceDisplayOptions } from '@/constants/preferences';
import type { Browseable } from '@/constants/privacy';
import {
  code,
  flag,
  id,
  required,
  number,
  withDefault,
  record,
  rows,
  text,
  values,
  type Infer,
  type Reader,
} from '@/utils/parsing/schema';

import { memberCounts, profileTexts, type ProfileTexts } from './member';

const preferences = record({
  /** "Not Specified" for none, as in `DefaultStoreName`. */
  DefaultStorageLocation: text,
  DefaultStoreName: text,
  PriceDisplay: code(PriceDisplayOptions),
  ShowPrice: flag,
  ShowValue: flag,
  /** One of `notesSortByValues`, 0 for none. */
  NoteSortPersonal: number,
  NoteSortCommunity: number,
  DrinkabilityFormula: code(DrinkabilityFormula),
  ShowFABAnimation: number,
});
export type ProfilePreferences = Infer<typeof preferences>;

const membership = record({
  iFeatureMembership: required(id),
  name: required(text),
  displayName: text,
  description: text,
  url: text,
  isEnabled: withDefault(flag, false),
  isToggleAvailable: withDefault(flag, false),
});
const featureMembership = (value: unknown) => {
  const read = membership(value);
  return read && { ...read, displayName: read.displayName || read.name };
};
export type FeatureMembership = Infer<typeof featureMembership>;

/** Response of GET `/my/profile`. */
export const myProfile = record({
  iUser: required(id),
  Name: withDefault(text, ''),
  FullName: text,
  Email: text,
  PWHash: text,
  isEmailValid: flag,
  isEmailBounced: flag,
  isInBetaList: flag,
  SignedUp: text,
  ...memberCounts,
  ...profileTexts,
  /** Keeps levels that this version doesn't know: without one, the privacy form would start with an open cellar. */
  Browseable: number as Reader<Browseable>,
  /** 0 when the profile is closed to others. */
  PermissionStatus: number,
  fHideBottleCount: number,
  LCID: number,
  CurrencyCode: text,
  ProfilePhotoUrl: withDefault(text, null),
  ProfilePhotoThumbnailUrl: withDefault(text, null),
  FrillURL: text,
  /** A sorted list as JSON: "[]" if skipped, "" if never answered. */
  UserIntention: text,
  CollectionSize: text,
  Preferences: preferences,
  FeatureMemberships: withDefault(rows(featureMembership), []),
  /** Features that are off unless a membership enables them. */
  AllFeatureFlags: withDefault(values(text), []),
});
export type MyProfile = Infer<typeof myProfile>;

/** Body of PUT `/my/profile`: either all profile texts, or any of the other fields. */
export type ProfileChanges =
  | { [Text in keyof ProfileTexts as Uncapitalize<Text>]-?: string }
  | { fullname?: string; email?: string; name?: string; password?: string };
