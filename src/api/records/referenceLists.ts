import { id, required, withDefault, record, text, type Infer } from '@/utils/parsing/schema';

export const bin = record({
  Bin: required(text),
  /** Absent if the bin was added before its location was chosen. */
  Location: text,
  /** If it is empty, the bin isn't suggested. */
  BinSort: withDefault(text, ''),
});
export type BinRecord = Infer<typeof bin>;

export const location = record({ Location: required(text) });
export type LocationRecord = Infer<typeof location>;

export const store = record({ StoreName: required(text) });
export type StoreRecord = Infer<typeof store>;

export const currency = record({ CurrencyCode: required(text), CurrencyName: required(text) });
export type CurrencyRecord = Infer<typeof currency>;

export const locale = record({ lcid: required(id), localeName: text, displayName: required(text) });
export type LocaleRecord = Infer<typeof locale>;

export const country = record({ Country: required(text) });
export type CountryRecord = Infer<typeof country>;
