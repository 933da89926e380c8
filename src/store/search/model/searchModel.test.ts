import type { WineSearchResult } from '@/api/records/search';

import { getAutoMatchedVintage } from './getAutoMatchedVintage';
import { isBarcodeAssociatedWithWine } from './isBarcodeAssociatedWithWine';
import { getLabelImageSearchString, getLabelQuery } from './labelText';
import { getIsHardMatch, getIsNone, getIsSoftMatch } from './matchKinds';
import { sortVintages } from './sortVintages';

it.each([
  ['Chateau Example 2015', 'Chateau Example', '2015 Chateau Example'],
  ['Example Brut 1001', 'Example Brut', 'NV Example Brut'],
  ['Example {2015}', 'Example', '{2015} Example'],
  ['Example', 'Example', 'Example'],
  [undefined, '', ''],
])('reads the label text %p', (text, name, query) => {
  expect([getLabelImageSearchString(text), getLabelQuery(text)]).toEqual([name, query]);
});

it.each([
  ['matched', { SelectedResult: 'Quill 2015', iMap: 3 }, 'hard'],
  ['matched by hand', { SelectedResult: 'none', iMap: 3, iWine: 7 }, 'hard'],
  ['only read', { SelectedResult: 'Quill 2015' }, 'soft'],
  ['unread', { SelectedResult: 'none' }, 'none'],
  ['without a text', {}, 'none'],
])('classifies a photo that is %s', (_, capture, kind) => {
  const found = getIsNone(capture) ? 'none' : getIsHardMatch(capture) ? 'hard' : getIsSoftMatch(capture) && 'soft';
  expect(found).toBe(kind);
});

it('ignores leading zeros of product codes, and codes that were reported as wrong', () => {
  const codes = [
    { UPCCode: '0012', Flagged: false },
    { UPCCode: '34', Flagged: true },
  ];
  expect(['12', '00012', '34', '120'].map((code) => isBarcodeAssociatedWithWine(code, codes))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(isBarcodeAssociatedWithWine('12', undefined)).toBe(false);
});

it('sorts non-vintage before the years, newest first', () => {
  const vintages = [2010, 1001, 2018, 2010].map((Vintage) => ({ Vintage }));
  expect(vintages.sort(sortVintages).map(({ Vintage }) => Vintage)).toEqual([1001, 2018, 2010, 2010]);
});

const family = (...years: number[]): WineSearchResult => ({
  iMasterFamily: 1,
  Wine: 'Quill',
  Vintages: years.map((Vintage) => ({ iWine: Vintage, Vintage })),
});

it.each([
  ['the only vintage', [family(2010)], undefined, 2010],
  ['nothing for several vintages', [family(2010, 2015)], undefined, undefined],
  ['the searched vintage', [family(2010, 2015)], 2015, 2015],
  ['nothing if the searched vintage is missing', [family(2010)], 2015, undefined],
  ['nothing for two wines', [family(2010), family(2010)], 2010, undefined],
  ['nothing without results', [], 2010, undefined],
])('automatically opens %s', (_, results, vintage, iWine) => {
  expect(getAutoMatchedVintage({ results, vintage })?.iWine).toBe(iWine);
});
