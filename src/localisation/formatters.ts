import { ENGLISH_US } from '@/constants/locale';

/** Memoizes by locale and options: formatters are expensive, and list rows need the same few. */
export const memoizeByLocale = <Result>(build: (locale: string, options: object) => Result) => {
  const built = new Map<string, Result>();
  return (locale: string, options: object) => {
    const key = locale + JSON.stringify(options);
    const cached = built.get(key) ?? build(locale, options);
    built.set(key, cached);
    return cached;
  };
};

export const dateFormatter: (locale: string, options: Intl.DateTimeFormatOptions) => Intl.DateTimeFormat =
  memoizeByLocale((locale, options) => new Intl.DateTimeFormat(locale, options));
export const numberFormatter: (locale: string, options: Intl.NumberFormatOptions) => Intl.NumberFormat =
  memoizeByLocale((locale, options) => new Intl.NumberFormat(locale, options));

/** Options for an amount of money. Formatters throw on malformed currency codes: then only the number is shown. */
export const currencyStyle = (currency: string) =>
  /^[a-z]{3}$/i.test(currency) ? ({ style: 'currency', currency } as const) : {};

function canonize(tag: string | undefined): string {
  try {
    return Intl.getCanonicalLocales(tag?.replaceAll('_', '-'))[0] ?? ENGLISH_US;
  } catch {
    return ENGLISH_US;
  }
}

const canonical = new Map<string | undefined, string>();

/** Canonicalizes a locale tag: the service and some devices use tags that `Intl` rejects. */
export function toFormattingLocale(tag: string | undefined): string {
  const cached = canonical.get(tag) ?? canonize(tag);
  canonical.set(tag, cached);
  return cached;
}
