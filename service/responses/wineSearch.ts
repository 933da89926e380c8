import type { WineSearchResult } from '@/api/records/search';
import { NON_VINTAGE } from '@/constants/bottles';
import { postSanitizeFullText } from '@/utils/texts/postSanitizeFullText';

import type { Viewer } from '../http/api';
import type { WineFamily } from '../store/records';
import type { Store } from '../store/store';
import { labelUrl } from './pictures';
import { fold } from './wineIdentity';

const SEARCH_ENGINE = {
  Name: 'local',
  IndexDate: '2026-01-01',
  IndexName: 'wines',
  CommitHash: 'local',
  ProxyVersion: '1',
};

/** Suggestions are a bare array, so these headers name the search engine. */
export const SEARCH_HEADERS = {
  'x-custom-data-search-engine-name': SEARCH_ENGINE.Name,
  'x-custom-data-search-engine-indexdate': SEARCH_ENGINE.IndexDate,
  'x-custom-data-search-engine-indexname': SEARCH_ENGINE.IndexName,
  'x-commit-hash': SEARCH_ENGINE.CommitHash,
  'x-proxy-version': SEARCH_ENGINE.ProxyVersion,
};

/** Cleans names like the app cleans search terms, in which "st" arrives as "saint". */
const clean = (text: string) => fold(postSanitizeFullText(fold(text), { minCharacters: 1 }));

/** "d’Or" is one word. */
const splitWords = (text: string) =>
  clean(text)
    .replaceAll('’', "'")
    .match(/[\p{L}\p{N}]+(?:'[\p{L}\p{N}]+)*/gu) ?? [];

/** "d'or" is also found by "or". */
const beginnings = (word: string) => word.split("'").map((_, index, parts) => parts.slice(index).join("'"));

const familyWords = (family: WineFamily) =>
  splitWords(
    Object.values(family)
      .filter((part) => typeof part === 'string' && part !== 'Unknown')
      .join(' '),
  ).flatMap(beginnings);

const vintagesOf = ({ wines }: Store, { iMasterFamily }: WineFamily) =>
  wines.where('iMasterFamily', iMasterFamily).sort((one, other) => other.Vintage - one.Vintage);

export function familyRecord(viewer: Viewer, family: WineFamily): WineSearchResult {
  const { iMasterFamily, Wine, Color, Varietal, MasterVarietal, Country, Region, SubRegion, Appellation } = family;
  const vintages = vintagesOf(viewer.store, family);
  const label = vintages.flatMap(({ labels }) => labels[0] ?? [])[0];
  return {
    iMasterFamily,
    Wine,
    ImageUrl: label && labelUrl(viewer, label.FileName),
    Color,
    Varietal,
    MasterVarietal,
    Country,
    Region,
    SubRegion,
    Appellation,
    Vintages: vintages.map(({ iWine, Vintage }) => ({ iWine, Vintage })),
  };
}

export function splitTerm(term: string) {
  const words = splitWords(term);
  const isVintage = (word: string) => /^(nv|1001|1[7-9]\d\d|20\d\d)$/.test(word);
  const year = words.find(isVintage);
  return {
    vintage: year === undefined ? undefined : year === 'nv' ? NON_VINTAGE : Number(year),
    words: words.filter((word) => !isVintage(word)),
  };
}

/** Matches every word of the term as a prefix. A vintage counts only if there is no other word. */
export function findFamilies(store: Store, term: string) {
  const { words, vintage } = splitTerm(term);
  return store.families.all().filter((family) => {
    if (words.length === 0) return vintagesOf(store, family).some(({ Vintage }) => Vintage === vintage);
    const searched = familyWords(family);
    return words.every((word) => searched.some((one) => one.startsWith(word)));
  });
}

/** Scanners read the same code with or without leading zeros. */
export const withoutZeros = (code: string) => code.replace(/^0+/, '');

export function findByCode({ wines, families }: Store, code: string) {
  const normalizedCode = withoutZeros(code);
  const found = wines
    .all()
    .filter(({ upcCodes }) =>
      upcCodes.some(({ UPCCode, Flagged }) => !Flagged && withoutZeros(UPCCode) === normalizedCode),
    );
  return [...new Set(found.map(({ iMasterFamily }) => iMasterFamily))].flatMap((key) => families.get(key) ?? []);
}

/** `searchTerm` is missing if no text was read on a photo. */
export const searchSummary = <Term extends string | undefined>(found: unknown[], searchTerm: Term) => ({
  Count: found.length,
  searchTerm,
  vintage: splitTerm(searchTerm ?? '').vintage,
  SearchEngine: SEARCH_ENGINE,
});
