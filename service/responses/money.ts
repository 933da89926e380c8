import { CURRENCIES } from '../data/referenceLists';

const usdRates = new Map(CURRENCIES.map(({ CurrencyCode, usdRate }) => [CurrencyCode, usdRate]));

export const isCurrency = (code: string) => usdRates.has(code);

export const exchangeRate = (from: string, to: string) => (usdRates.get(from) ?? 1) / (usdRates.get(to) ?? 1);

export const toCents = (amount: number) => Math.round(amount * 100) / 100;

export function convert(amount: number | undefined, from = 'USD', to = 'USD') {
  if (amount === undefined || from === to) return amount;
  return toCents(amount * exchangeRate(from, to));
}
