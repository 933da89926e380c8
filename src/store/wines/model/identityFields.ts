import { NON_VINTAGE } from '@/constants/bottles';
import { readId, readText } from '@/utils/answers/readValue';

/** Records of older searches name a wine without vintage "NV". */
const readVintage = (value: unknown) => (value === 'NV' ? NON_VINTAGE : readId(value));

/** How to read what names a wine, in whatever record it comes. */
export const identityFields = {
  iWine: readId,
  Wine: readText,
  Vintage: readVintage,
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
