export type BinRecord = {
  Bin: string;
  /** Absent for one that was named before its location. */
  Location?: string;
  /** An entry with an empty one is not offered. */
  BinSort: string;
};

export type LocationRecord = { Location: string };

export type StoreRecord = { StoreName: string };

export type CurrencyRecord = { CurrencyCode: string; CurrencyName: string };

export type LocaleRecord = { lcid: number; localeName?: string; displayName: string };

export type CountryRecord = { Country: string };
