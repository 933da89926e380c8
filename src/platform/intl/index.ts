import { pluralData } from './pluralData';
import type { PrepareIntl } from './types';

const loadPluralData = (locale: string) => {
  const key = locale.startsWith('pt-PT') ? 'pt-PT' : (locale.split('-')[0] ?? '');
  const load = Object.hasOwn(pluralData, key) ? pluralData[key] : pluralData.en;
  return load?.();
};

/**
 * The phones' JavaScript engine formats dates and numbers itself but lacks locale objects and plural rules. The rules
 * build on the locale objects, so one is installed after the other.
 */
export const prepareIntl: PrepareIntl = async (locale) => {
  if (typeof Intl.Locale !== 'function') await import('@formatjs/intl-locale/polyfill-force.js');
  if (typeof Intl.PluralRules !== 'function') await import('@formatjs/intl-pluralrules/polyfill-force.js');
  if ('__addLocaleData' in Intl.PluralRules) await loadPluralData(locale);
};
