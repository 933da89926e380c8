import { pluralData } from './pluralData';
import type { PrepareIntl } from './types';

const loadPluralData = (locale: string) => {
  const key = locale.startsWith('pt-PT') ? 'pt-PT' : (locale.split('-')[0] ?? '');
  const load = Object.hasOwn(pluralData, key) ? pluralData[key] : pluralData.en;
  return load?.();
};

/** Polyfills what Hermes lacks, in this order: `Intl.PluralRules` needs `Intl.Locale`. */
export const prepareIntl: PrepareIntl = async (locale) => {
  if (typeof Intl.Locale !== 'function') await import('@formatjs/intl-locale/polyfill-force.js');
  if (typeof Intl.PluralRules !== 'function') await import('@formatjs/intl-pluralrules/polyfill-force.js');
  if ('__addLocaleData' in Intl.PluralRules) await loadPluralData(locale);
};
