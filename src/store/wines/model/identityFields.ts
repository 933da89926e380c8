import { readId, readText } from '@/utils/readValue';

/** How to read what names a wine, in whatever record it comes. */
export const identityFields = {
  iWine: readId,
  Wine: readText,
  Vintage: readId,
  Type: readText,
  Color: readText,
  Producer: readText,
  Varietal: readText,
  MasterVarietal: readText,
  Country: readText,
  Region: readText,
  SubRegion: readText,
  Appellation: readText,
  Locale: readText,
  ImageUrl: readText,
  ThumbnailUrl: readText,
};
