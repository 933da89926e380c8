import type * as Numbers from './numbers';

/** The module reads the device's locale once, when the app starts. */
const startIn = (locale: string) => {
  let numbers!: typeof Numbers;
  jest.isolateModules(() => {
    jest.doMock('@/platform/locale', () => ({ getExpoLocale: () => locale }));
    numbers = jest.requireActual<typeof Numbers>('./numbers');
  });
  return numbers;
};

it.each([
  ['en-US', 92, '92'],
  ['en-US', 92.25, '92.3'],
  ['en-US', 92.04, '92.0'],
  ['de-DE', 92.5, '92,5'],
  ['fr-FR', 92.5, '92,5'],
  ['ja-JP', 92.5, '92.5'],
  ['ar-EG', 92.5, '٩٢٫٥'],
  ['en-US', 0, 'NR'],
  ['en-US', undefined, 'NR'],
  ['en-US', NaN, 'NR'],
])('on a device in %s the score %s reads %s', (locale, score, text) => {
  expect(startIn(locale).internationalizeNumber(score)).toBe(text);
});

it('keeps the decimal of whole scores on request', () => {
  expect(startIn('fr-FR').internationalizeNumber(90, 1)).toBe('90,0');
});

it.each([
  ['12,50', 12.5],
  ['12.50', 12.5],
  [' 7 ', 7],
  ['', 0],
  ['1,234', 1.234],
  ['1,234.5', NaN],
  ['1.234,56', NaN],
  ['abc', NaN],
  ['1e9', NaN],
  ['0x10', NaN],
])('parses the typed amount "%s" as %d', (text, amount) => {
  expect(startIn('en-US').uninternationalizeNumber(text)).toBe(amount);
});

it.each(['٠١٢٣٤٥٦٫٧٨٩', '۰۱۲۳۴۵۶٫۷۸۹', '०१२३४५६.७८९', '০১২৩৪৫৬.৭৮৯', '0123456.789'])(
  'converts the digits of %s',
  (text) => {
    expect(startIn('en-US').toPlainDigits(text)).toBe('0123456.789');
  },
);

it('rounds halves up on iPhones, whose formatter rounds them to the even digit', () => {
  const { NumberFormat } = Intl;
  jest
    .spyOn(Intl, 'NumberFormat')
    .mockImplementation((locale, options) => new NumberFormat(locale, { ...options, roundingMode: 'halfEven' }));
  expect(startIn('en-US').internationalizeNumber(91.25)).toBe('91.3');
});
