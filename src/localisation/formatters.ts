import { ENGLISH_US } from '@/constants/locale';

/** Builds once for each locale and set of options: formatters are costly, and list rows ask for the same few. */
export const remember = <Result>(build: (locale: string, options: object) => Result) => {
  const built = new Map<string, Result>();
  return (locale: string, options: object) => {
    const key = locale + JSON.stringify(options);
    const known = built.get(key) ?? build(locale, options);
    built.set(key, known);
    return known;
  };
};

export const dateFormatter: (locale: string, options: Intl.DateTimeFormatOptions) => Intl.DateTimeFormat = remember(
  (locale, options) => new Intl.DateTimeFormat(locale, options),
);
export const numberFormatter: (locale: string, options: Intl.NumberFormatOptions) => Intl.NumberFormat = remember(
  (locale, options) => new Intl.NumberFormat(locale, options),
);

/** The style of an amount of money. Formatters throw at a currency that can be none: then the number stands alone. */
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

/** The locale to format for: the service and some devices write tags that the platform's formatters reject. */
export function toFormattingLocale(tag: string | undefined): string {
  const known = canonical.get(tag) ?? canonize(tag);
  canonical.set(tag, known);
  return known;
}
