import { NON_VINTAGE } from '@/constants/bottles';
import { id, integer, needed, or, record, rows, text } from '@/utils/answers/reading';

/** 1001 on a non-vintage wine, which records of older searches call "NV". */
export const vintage = (value: unknown) => (value === 'NV' ? NON_VINTAGE : integer(value));

/** All vintages of a wine. */
export const vintages = or(rows(record({ iWine: needed(id), Vintage: needed(vintage) })), []);

/** The kind and place of a wine. A part that the service does not know is "Unknown" or absent. */
export const wineParts = {
  Varietal: text,
  Color: text,
  Country: text,
  Region: text,
  SubRegion: text,
  Appellation: text,
};

/** What records tell of a wine beyond its kind and place. */
export const moreWineParts = {
  Type: text,
  Producer: text,
  MasterVarietal: text,
  Designation: text,
  Vineyard: text,
  /** All parts of the place as one text: "USA, California, Napa Valley". */
  Locale: text,
};

/** What names a wine in lists. */
export type ShortWineIdentity = {
  iWine: number;
  Wine: string;
  Vintage: number;
} & { [Part in keyof typeof wineParts]?: string };

export type WineIdentity = ShortWineIdentity & { [Part in keyof typeof moreWineParts]?: string };
