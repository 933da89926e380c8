import { scaleLinear } from 'd3-scale';

import { NON_VINTAGE } from '@/constants/bottles';

import { filterWinesForChart, roundScore, type ChartPoint, type ChartVintage } from './filterWinesForChart';

export type VintagePoint = ChartPoint & { isNonVintage: boolean; hasScore: boolean; isCurrent: boolean };

export const CHART_HEIGHT = 148;
const PADDING = { top: 0, bottom: 8, right: 48, left: 48 };
const SCORE_MARGIN = 10;
/** The least distance between two years, so that their badges don't overlap. */
const ROW_HEIGHT = 24;

/** Fewer rows keep more distance from the edges. */
const getYearMargin = (points: number) => (points <= 2 ? 40 : ({ 3: 30, 4: 20 }[points] ?? 10));

/**
 * The scores of the vintages around the one on screen. Wines without a vintage share one row, which is there only when
 * the wine on screen is one of them. Undefined when there is nothing to compare.
 */
export function getVintagePoints(vintages: readonly ChartVintage[], wineId: number): VintagePoint[] | undefined {
  const current = vintages.find(({ iWine }) => iWine === wineId);
  const dated = vintages.filter(({ Vintage }) => Vintage !== NON_VINTAGE);
  const picked = filterWinesForChart(dated, current);

  const isNonVintage = current?.Vintage === NON_VINTAGE;
  const oldest = Math.min(...picked.map(({ y }) => y));
  const row = picked.length ? oldest - 1 : new Date().getFullYear();
  const undated = isNonVintage ? vintages.filter(({ Vintage }) => Vintage === NON_VINTAGE) : [];

  const points = [
    ...undated.map(({ CScore }) => ({ x: roundScore(CScore), y: row, isNonVintage: true, isCurrent: true })),
    ...picked.map((point) => ({ ...point, isNonVintage: false, isCurrent: point.y === current?.Vintage })),
  ];
  const scores = points.flatMap(({ x }) => x || []);
  if (!scores.length || points.length < 2) return undefined;

  const mean = roundScore(scores.reduce((sum, score) => sum + score, 0) / scores.length);
  return points.map((point) => ({ ...point, x: point.x || mean, hasScore: point.x !== 0 }));
}

/** Positions of the points and of the years in a chart of that width. */
export function layOutVintageChart(points: readonly VintagePoint[], width: number) {
  const scores = points.filter(({ hasScore }) => hasScore).map(({ x }) => x);
  const rows = [...new Set(points.map(({ y }) => y))].sort((a, b) => a - b);
  // Without a dated row there are no years to label.
  const left = points.some(({ isNonVintage }) => !isNonVintage) ? PADDING.left : 0;
  const yearMargin = getYearMargin(points.length);

  const scoreScale = scaleLinear()
    .domain([Math.min(...scores), Math.max(...scores)])
    .range([left + SCORE_MARGIN, width - PADDING.right - SCORE_MARGIN]);
  const yearScale = scaleLinear()
    .domain([Math.min(...rows), Math.max(...rows)])
    .range([CHART_HEIGHT - PADDING.bottom - yearMargin, PADDING.top + yearMargin + ROW_HEIGHT * (rows.length - 1)]);
  const getTop = (year: number) => yearScale(year) - ROW_HEIGHT * rows.indexOf(year);

  return {
    points: points.map((point) => ({ ...point, left: scoreScale(point.x), top: getTop(point.y) })),
    ticks: left
      ? [...new Map(points.map((point) => [point.y, point])).values()].map(({ y, isNonVintage }) => ({
          year: isNonVintage ? NON_VINTAGE : y,
          top: getTop(y),
        }))
      : [],
  };
}
