import { decodeHtmlEntities } from './htmlEntities';

const rule = (words: string, replacement: string): [pattern: RegExp, replacement: string] => [
  new RegExp(`\\b(?:${words})\\b`, 'gi'),
  replacement,
];

const SPELLINGS = [
  rule('sta', 'santa'),
  rule('sainte|ste|st', 'saint'),
  rule('roussane|rousanne', 'roussanne'),
  rule('mt', 'mount'),
  rule('cht', 'chateau'),
  rule('vyds', 'vineyards'),
  rule('vyd|vinyard', 'vineyard'),
  rule('caneros', 'carneros'),
  rule('vendage', 'vendanges'),
  rule('vielle', 'vieille'),
  rule('vielles', 'vieilles'),
  rule('williamette', 'willamette'),
  rule('dompropst', 'domprobst'),
];

const TERMS = [
  rule('rosso|rouge|tinto', 'red'),
  rule('rosato|rosado', 'rose'),
  rule('blanc|bianco|blanco|branco', 'white'),
  rule('brut|frizzante', 'sparkling'),
  rule('lbv', 'late bottled vintage'),
];

type Options = {
  /** Also replaces words for colour and style with those of the service's keywords, such as "rouge" with "red". */
  substituteTerms?: boolean;
  minCharacters?: number;
};

/** Normalizes a search text to the spelling of the service's keywords. Returns "" if it is too short. */
export function postSanitizeFullText(
  text: string,
  { substituteTerms = false, minCharacters = 2 }: Options = {},
): string {
  let result = decodeHtmlEntities(String(text)).replace(/[-*]/g, ' ').replace(/\./g, '');
  for (const [pattern, replacement] of substituteTerms ? [...SPELLINGS, ...TERMS] : SPELLINGS) {
    result = result.replace(pattern, replacement);
  }
  result = result.trim();
  return result.length >= minCharacters ? result : '';
}
