import type { ProfileTexts } from '@/api/records/member';
import {
  getBiographyValue,
  getCityValue,
  getCountryValue,
  getDreamWineValue,
  getFavoriteRegionValue,
  getProvinceValue,
} from '@/store/members/model/profileFields';

export type ProfileFormValues = { [Text in keyof ProfileTexts as Uncapitalize<Text>]: string };
export type ProfileField = keyof ProfileFormValues;

/** The placeholders that the service keeps in empty texts never reach the form. */
export const getDefaultValues = (profile: Partial<ProfileTexts>): ProfileFormValues => ({
  country: getCountryValue(profile.Country),
  province: getProvinceValue(profile.Province),
  city: getCityValue(profile.City),
  favoriteRegion: getFavoriteRegionValue(profile.FavoriteRegion),
  dreamWine: getDreamWineValue(profile.DreamWine),
  biography: getBiographyValue(profile.Biography),
});

export const toProfileTexts = (values: ProfileFormValues): ProfileTexts => ({
  Country: values.country,
  Province: values.province,
  City: values.city,
  FavoriteRegion: values.favoriteRegion,
  DreamWine: values.dreamWine,
  Biography: values.biography,
});
