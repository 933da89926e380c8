import { formatVintage, numericVintage } from './formatVintage';

it.each([
  [1001, 'N.V.'],
  [2015, '2015'],
  [undefined, ''],
])('shows the vintage %s as "%s"', (vintage, text) => expect(formatVintage(vintage)).toBe(text));

it.each([
  ['NV', 1001],
  ['2015 ', 2015],
  ['', undefined],
])('parses the vintage "%s"', (text, vintage) => expect(numericVintage(text)).toBe(vintage));
