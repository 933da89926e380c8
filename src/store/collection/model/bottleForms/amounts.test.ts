import { isAmountOrEmpty, readAmount } from './amounts';

it.each([
  ['12,50', 'en-US', 12.5],
  ['12.5', 'de-DE', 12.5],
  ['1.234', 'en-US', 1.234],
  ['1,234', 'de-DE', 1.234],
  ['1234,5', 'es-ES', 1234.5],
  ['0', 'en-US', 0],
  ['', 'en-US', undefined],
  ['  ', 'en-US', undefined],
])('parses "%s" in %s as %d', (text, locale, amount) => {
  expect(isAmountOrEmpty(text, locale)).toBe(true);
  expect(readAmount(text)).toBe(amount);
});

it.each([
  ['1,234', 'en-US'],
  ['1.234', 'de-DE'],
  ['1.234', 'es-ES'],
  ['1,234.5', 'en-US'],
  ['-3', 'en-US'],
  ['Infinity', 'en-US'],
  ['twelve', 'en-US'],
])('rejects "%s" in %s', (text, locale) => {
  expect(isAmountOrEmpty(text, locale)).toBe(false);
});
