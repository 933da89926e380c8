import { id, needed, or, record, text, type Read } from '@/utils/answers/reading';

export const bin = record({
  Bin: needed(text),
  /** Absent if the bin was added before its location was chosen. */
  Location: text,
  /** If it is empty, the bin isn't suggested. */
  BinSort: or(text, ''),
});
export type BinRecord = Read<typeof bin>;

export const location = record({ Location: needed(text) });
export type LocationRecord = Read<typeof location>;

export const store = record({ StoreName: needed(text) });
export type StoreRecord = Read<typeof store>;

export const currency = record({ CurrencyCode: needed(text), CurrencyName: needed(text) });
export type CurrencyRecord = Read<typeof currency>;

export const locale = record({ lcid: needed(id), localeName: text, displayName: needed(text) });
export type LocaleRecord = Read<typeof locale>;

export const country = record({ Country: needed(text) });
export type CountryRecord = Read<typeof country>;
