import type { CountryRecord, CurrencyRecord, LocaleRecord } from '@/api/records/referenceLists';

type Currency = CurrencyRecord & { usdRate: number };

const currency = (CurrencyCode: string, name: string, usdRate: number): Currency => ({
  CurrencyCode,
  CurrencyName: `${CurrencyCode} (${name})`,
  usdRate,
});

/** Fixed exchange rates, so that amounts are predictable. */
export const CURRENCIES = [
  currency('USD', 'United States Dollar', 1),
  currency('EUR', 'Euro', 1.1),
  currency('GBP', 'British Pound', 1.25),
  currency('CHF', 'Swiss Franc', 1.15),
  currency('CAD', 'Canadian Dollar', 0.75),
  currency('AUD', 'Australian Dollar', 0.65),
  currency('NZD', 'New Zealand Dollar', 0.6),
  currency('SEK', 'Swedish Krona', 0.1),
  currency('DKK', 'Danish Krone', 0.15),
  currency('JPY', 'Japanese Yen', 0.007),
];

export const LOCALES: LocaleRecord[] = [
  { lcid: 1033, localeName: 'en-US', displayName: 'English (United States)' },
  { lcid: 2057, localeName: 'en-GB', displayName: 'English (United Kingdom)' },
  { lcid: 3084, localeName: 'fr-CA', displayName: 'French (Canada)' },
  { lcid: 1036, localeName: 'fr-FR', displayName: 'French (France)' },
  { lcid: 1031, localeName: 'de-DE', displayName: 'German (Germany)' },
  { lcid: 2055, localeName: 'de-CH', displayName: 'German (Switzerland)' },
  { lcid: 1040, localeName: 'it-IT', displayName: 'Italian (Italy)' },
  { lcid: 3082, localeName: 'es-ES', displayName: 'Spanish (Spain)' },
  { lcid: 1046, localeName: 'pt-BR', displayName: 'Portuguese (Brazil)' },
  { lcid: 1053, localeName: 'sv-SE', displayName: 'Swedish (Sweden)' },
  { lcid: 1041, localeName: 'ja-JP', displayName: 'Japanese (Japan)' },
  { lcid: 4096, displayName: 'Other' },
];

export const COUNTRIES: CountryRecord[] = [
  'United States',
  'France',
  'Germany',
  'Italy',
  'Spain',
  'Portugal',
  'Austria',
  'Switzerland',
  'United Kingdom',
  'Ireland',
  'Belgium',
  'Netherlands',
  'Denmark',
  'Sweden',
  'Norway',
  'Finland',
  'Greece',
  'Georgia',
  'Hungary',
  'Canada',
  'Mexico',
  'Argentina',
  'Chile',
  'Brazil',
  'Australia',
  'New Zealand',
  'South Africa',
  'Israel',
  'Japan',
  'China',
].map((Country) => ({ Country }));
