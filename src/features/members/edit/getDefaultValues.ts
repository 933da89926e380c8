import type { ProfileTexts } from '@/api/records/member';
import {
  getBiographyValue,
  getCityValue,
  getCountryValue,
  getDreamWineValue,
  getFavoriteRegionValue,
  getProvinceValue,
} from '@/store/members/model/profileFields';
import { decodeHtmlEntities } from '@/utils/texts/htmlEntities';

export type ProfileFormValues = { [Text in keyof ProfileTexts as Uncapitalize<Text>]-?: string };
export type ProfileField = keyof ProfileFormValues;

/** Removes the service's placeholders for empty texts, and decodes HTML entities. */
export const getDefaultValues = (profile: Partial<ProfileTexts>): ProfileFormValues => ({
  country: decodeHtmlEntities(getCountryValue(profile.Country)),
  province: decodeHtmlEntities(getProvinceValue(profile.Province)),
  city: decodeHtmlEntities(getCityValue(profile.City)),
  favoriteRegion: decodeHtmlEntities(getFavoriteRegionValue(profile.FavoriteRegion)),
  dreamWine: decodeHtmlEntities(getDreamWineValue(profile.DreamWine)),
  biography: decodeHtmlEntities(getBiographyValue(profile.Biography)),
});

export const toProfileTexts = (values: ProfileFormValues): ProfileTexts => ({
  Country: values.country,
  Province: values.province,
  City: values.city,
  FavoriteRegion: values.favoriteRegion,
  DreamWine: values.dreamWine,
  Biography: values.biography,
});
