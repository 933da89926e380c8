import type { ScaleTime } from 'd3-scale';

import type { Tick } from './ChartAxis';

export type TimeAxis = {
  tickCount?: number;
  tickFormat?: (date: Date) => string;
};

/** The scale may return half or twice as many ticks as requested: requests three times as many and thins them out. */
function getDates(scale: ScaleTime<number, number>, tickCount?: number) {
  if (!tickCount) return scale.ticks(5);
  const dates = scale.ticks(tickCount * 3);
  const step = Math.ceil(dates.length / tickCount);
  return dates.filter((_, index) => index % step === 0);
}

/** Skips repeated labels: a few months can share one year. */
export const getTimeTicks = (
  scale: ScaleTime<number, number>,
  { tickCount, tickFormat = scale.tickFormat() }: TimeAxis,
): Tick[] =>
  getDates(scale, tickCount)
    .map((date) => ({ at: scale(date), label: tickFormat(date) }))
    .filter(({ label }, index, ticks) => label !== ticks[index - 1]?.label);
