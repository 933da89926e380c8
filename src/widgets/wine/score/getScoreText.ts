import { internationalizeNumber } from '@/localisation/numbers';

export const NOT_RATED = 'NR';

/** 0 stands for no score. */
export const isScored = (score?: number | string | null): score is number | string => !!score && Number(score) !== 0;

/** Publications write scores in their own ways ("17.5/20", "(90-92)"): those stay as they are, without brackets. */
export function getScoreText(score: number | string | null | undefined): string {
  if (score === undefined || score === null || score === '') return NOT_RATED;
  return Number(score) ? internationalizeNumber(Number(score)) : String(score).replace('(', '').replace(')', '');
}
