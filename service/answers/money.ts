import { CURRENCIES } from '../data/referenceLists';

const worths = new Map(CURRENCIES.map(({ CurrencyCode, worthInUSD }) => [CurrencyCode, worthInUSD]));

export const isCurrency = (code: string) => worths.has(code);

export const exchangeRate = (from: string, to: string) => (worths.get(from) ?? 1) / (worths.get(to) ?? 1);

export const toCents = (amount: number) => Math.round(amount * 100) / 100;

export function convert(amount: number | undefined, from = 'USD', to = 'USD') {
  if (amount === undefined || from === to) return amount;
  return toCents(amount * exchangeRate(from, to));
}
