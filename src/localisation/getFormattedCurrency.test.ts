import { getDeviceLanguage } from '@/platform/locale';

import { getFormattedCurrency } from './getFormattedCurrency';

jest.mock('@/platform/locale');
const speak = (language?: string) => jest.mocked(getDeviceLanguage).mockReturnValue(language);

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
    speak('en');
    expect(getFormattedCurrency({ value })).toBe(text);
  });
});

it.each([
  ['en', 'USD', '$1,234.50', '$1.24k'],
  ['de', 'EUR', '1.234,50 €', '1,24 €k'],
  ['fr', 'EUR', '1 234,50 €', '1,24 €k'],
  ['ja', 'JPY', '￥1,234.50', '￥1.24k'],
  // Isolated, so that it doesn't reorder an English sentence.
  ['ar', 'EGP', '\u200e\u20671,234.50 ج.م.\u2069', '\u200e\u20671.24 ج.م.\u2069k'],
  ['he', 'USD', '1,234.50 $', '1.24 $k'],
  [undefined, '', '$1,234.50', '$1.24k'],
  ['en', 'Euro', '1,234.50', '1.24k'],
])('follows the device language %s', (language, currencyCode, long, short) => {
  speak(language);
  // Locales use different kinds of spaces before the symbol.
  const write = (format: 'long' | 'short') =>
    getFormattedCurrency({ value: 1_234.5 + (format === 'short' ? 0.5 : 0), currencyCode, format }).replace(/\s/g, ' ');
  expect([write('long'), write('short')]).toEqual([long, short]);
});

it('shows whole amounts without decimals in the long form', () => {
  speak('en');
  expect(getFormattedCurrency({ value: 999_950, format: 'long' })).toBe('$999,950');
});
