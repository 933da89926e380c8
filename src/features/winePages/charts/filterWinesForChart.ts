import type { WineVintage } from '@/api/records/wine';
import { NON_VINTAGE } from '@/constants/bottles';

export type ChartVintage = Pick<WineVintage, 'iWine' | 'Vintage' | 'CScore'>;

export type ChartPoint = {
  /** The community's score with one decimal; 0 without one. */
  x: number;
  /** The year. */
  y: number;
};

const MOST_VINTAGES = 5;
const FARTHEST_YEARS = 4;

export const roundScore = (score = 0) => Math.round(score * 10) / 10;

/** The few vintages that are worth comparing with the current one, which may be missing or without a year. */
export function filterWinesForChart(
  vintages: readonly ChartVintage[],
  currentWine?: Pick<ChartVintage, 'Vintage'>,
): ChartPoint[] {
  const sorted = [...vintages].sort((a, b) => a.Vintage - b.Vintage);
  const year = currentWine?.Vintage || NON_VINTAGE;
  const anchor = year === NON_VINTAGE ? (sorted[0]?.Vintage ?? year) : year;
  const kept =
    sorted.length <= MOST_VINTAGES
      ? sorted
      : sorted
          .sort((a, b) => Math.abs(a.Vintage - year) - Math.abs(b.Vintage - year))
          .filter(({ Vintage }) => Math.abs(Vintage - anchor) <= FARTHEST_YEARS)
          .slice(0, MOST_VINTAGES);
  return kept.map(({ CScore, Vintage }) => ({ x: roundScore(CScore), y: Vintage }));
}
