import { internationalizeNumber } from '@/localisation/numbers';

export const NOT_RATED = 'NR';

/** 0 means no score. */
export const isScored = (score?: number | string | null): score is number | string => !!score && Number(score) !== 0;

/** Publications have their own formats, such as "17.5/20" or "(90-92)": only the brackets are removed. */
export function getScoreText(score: number | string | null | undefined): string {
  if (score === undefined || score === null || score === '') return NOT_RATED;
  return Number(score) ? internationalizeNumber(Number(score)) : String(score).replace('(', '').replace(')', '');
}
