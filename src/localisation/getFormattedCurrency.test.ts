import { getExpoLocale } from '@/platform/locale';

import { getFormattedCurrency } from './getFormattedCurrency';

jest.mock('@/platform/locale');
const useDevice = (locale?: string) => jest.mocked(getExpoLocale).mockReturnValue(locale);

describe('the short form', () => {
  it.each([
    [999, '$999'],
    [999.5, '$1,000'],
    [1_000, '$1k'],
    [1_005, '$1.01k'],
    [1_200, '$1.20k'],
    [1_234, '$1.23k'],
    [9_999, '$10k'],
    [12_000, '$12k'],
    [12_345, '$12.3k'],
    [99_999, '$100k'],
    [999_949, '$999.9k'],
    [999_950, '$1M'],
    [1_234_567, '$1.23M'],
    [1_500_000, '$1.50M'],
    [0, '$0'],
    [-0.4, '$0'],
    [-1_234.5, '-$1,234'],
  ])('formats %d as %s', (value, text) => {
    useDevice('en-US');
    expect(getFormattedCurrency({ value, locale: 'en-US' })).toBe(text);
  });
});

it.each([
  ['en-US', 'USD', '$1,234.50', '$1.24k'],
  ['de-DE', 'EUR', '1.234,50 €', '1,24 €k'],
  // Mexico has a decimal point, unlike Spain.
  ['es-MX', 'MXN', '$1,234.50', '$1.24k'],
  ['fr-FR', 'EUR', '1 234,50 €', '1,24 €k'],
  ['ja-JP', 'JPY', '￥1,234.50', '￥1.24k'],
  // Isolated, so that it doesn't reorder an English sentence.
  ['ar-EG', 'EGP', '\u200e\u2067\u200f١٬٢٣٤٫٥٠ ج.م.\u200f\u2069', '\u200e\u2067\u200f١٫٢٤ ج.م.\u200f\u2069k'],
  ['he-IL', 'USD', '1,234.50 $', '1.24 $k'],
  [undefined, '', '$1,234.50', '$1.24k'],
  ['en-US', 'Euro', '1,234.50', '1.24k'],
])('follows the device locale %s', (locale, currencyCode, long, short) => {
  useDevice(locale);
  // Locales use different kinds of spaces before the symbol.
  const write = (format: 'long' | 'short') => {
    const value = 1_234.5 + (format === 'short' ? 0.5 : 0);
    return getFormattedCurrency({ value, locale: 'en-US', currencyCode, format }).replace(/\s/g, ' ');
  };
  expect([write('long'), write('short')]).toEqual([long, short]);
});

it.each([
  ['en-CA', 'en-CA', 'US$85', '$85'],
  ['en-CA', 'en-US', '$85', 'CA$85'],
  // Browsers may name no country.
  ['en', 'en-CA', 'US$85', '$85'],
  ['en-CA', 'de-DE', '$85', 'CA$85'],
  ['de-DE', 'en-CA', '85 $', '85 CA$'],
])('tells dollars apart on a device in %s with an account in %s', (device, locale, american, canadian) => {
  useDevice(device);
  const write = (currencyCode: string) => getFormattedCurrency({ value: 85, locale, currencyCode }).replace(/\s/g, ' ');
  expect([write('USD'), write('CAD')]).toEqual([american, canadian]);
});

it('shows whole amounts without decimals in the long form', () => {
  useDevice('en-US');
  expect(getFormattedCurrency({ value: 999_950, locale: 'en-US', format: 'long' })).toBe('$999,950');
});
