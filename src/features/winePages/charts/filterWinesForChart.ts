import type { WineVintage } from '@/api/records/wine';
import { NON_VINTAGE } from '@/constants/bottles';

export type ChartVintage = Pick<WineVintage, 'iWine' | 'Vintage' | 'CScore'>;

export type ChartPoint = {
  /** The community's score, rounded to one decimal; 0 if there is none. */
  x: number;
  /** The year. */
  y: number;
};

const MAX_VINTAGES = 5;
const MAX_YEARS_APART = 4;

export const roundScore = (score = 0) => Math.round(score * 10) / 10;

/**
 * Returns at most five vintages: if there are more, those closest to the current one, within four years. The oldest
 * counts as the current one if that is missing or has no year.
 */
export function filterWinesForChart(
  vintages: readonly ChartVintage[],
  currentWine?: Pick<ChartVintage, 'Vintage'>,
): ChartPoint[] {
  const sorted = [...vintages].sort((a, b) => a.Vintage - b.Vintage);
  const year = currentWine?.Vintage || NON_VINTAGE;
  const anchor = year === NON_VINTAGE ? (sorted[0]?.Vintage ?? year) : year;
  const kept =
    sorted.length <= MAX_VINTAGES
      ? sorted
      : sorted
          .sort((a, b) => Math.abs(a.Vintage - year) - Math.abs(b.Vintage - year))
          .filter(({ Vintage }) => Math.abs(Vintage - anchor) <= MAX_YEARS_APART)
          .slice(0, MAX_VINTAGES);
  return kept.map(({ CScore, Vintage }) => ({ x: roundScore(CScore), y: Vintage }));
}
