import { ENGLISH_US } from '@/constants/locale';
import { getExpoLocale } from '@/platform/locale';

/** Locales that the service expects for devices that report a language without a country. */
const LOCALE_OF_LANGUAGE: Partial<Record<string, string>> = {
  af: 'af-ZA',
  sq: 'sq-AL',
  ar: 'ar-AE',
  eu: 'eu-ES',
  be: 'be-BY',
  bg: 'bg-BG',
  ca: 'ca-ES',
  zh: 'zh-HK',
  hr: 'hr-HR',
  cs: 'cs-CZ',
  da: 'da-DK',
  nl: 'nl-NL',
  en: ENGLISH_US,
  et: 'et-EE',
  fo: 'fo-FO',
  fa: 'fa-IR',
  fi: 'fi-FI',
  fr: 'fr-FR',
  de: 'de-DE',
  el: 'el-GR',
  he: 'he-IL',
  hi: 'hi-IN',
  hu: 'hu-HU',
  is: 'is-IS',
  id: 'id-ID',
  it: 'it-IT',
  ja: 'ja-JP',
  ko: 'ko-KR',
  lv: 'lv-LV',
  lt: 'lt-LT',
  mk: 'mk-MK',
  ms: 'ms-MY',
  nb: 'nb-NO',
  nn: 'nn-NO',
  pl: 'pl-PL',
  pt: 'pt-PT',
  ro: 'ro-RO',
  ru: 'ru-RU',
  sr: 'sr-Latn',
  sk: 'sk-SK',
  sl: 'sl-SI',
  es: 'es-ES',
  sv: 'sv-SE',
  th: 'th-TH',
  tr: 'tr-TR',
  uk: 'uk-UA',
  ur: 'ur-PK',
  vi: 'vi-VN',
};

/** The locale of a new account. */
export function getLocaleDefault(): string {
  const tag = getExpoLocale() ?? '';
  return tag.includes('-') ? tag : (LOCALE_OF_LANGUAGE[tag] ?? ENGLISH_US);
}
