import { NON_VINTAGE } from '@/constants/bottles';
import { id, integer, required, withDefault, record, rows, text } from '@/utils/parsing/schema';

/** 1001 for non-vintage wines. Records of older searches have "NV" instead. */
export const vintage = (value: unknown) => (value === 'NV' ? NON_VINTAGE : integer(value));

export const vintages = withDefault(rows(record({ iWine: required(id), Vintage: required(vintage) })), []);

/** Kind and origin of a wine. Parts that the service doesn't know are "Unknown" or absent. */
export const wineParts = {
  Varietal: text,
  Color: text,
  Country: text,
  Region: text,
  SubRegion: text,
  Appellation: text,
};

export const moreWineParts = {
  Type: text,
  Producer: text,
  MasterVarietal: text,
  Designation: text,
  Vineyard: text,
  /** The whole origin as one string: "USA, California, Napa Valley". */
  Locale: text,
};

export type ShortWineIdentity = {
  iWine: number;
  Wine: string;
  Vintage: number;
} & { [Part in keyof typeof wineParts]?: string };

export type WineIdentity = ShortWineIdentity & { [Part in keyof typeof moreWineParts]?: string };
