import type { ScaleTime, scaleTime } from 'd3-scale';

import type { Tick } from './ChartAxis';

export type TimeAxis = {
  /** `scaleUtc` for labels that are taken in UTC. */
  scale?: typeof scaleTime;
  tickCount?: number;
  tickFormat?: (date: Date) => string;
};

/** The scale takes a count as a hint, which it may miss by half: asked for more, it leaves enough to choose from. */
function getDates(scale: ScaleTime<number, number>, tickCount?: number) {
  if (!tickCount) return scale.ticks(5);
  const dates = scale.ticks(tickCount * 3);
  const step = Math.ceil(dates.length / tickCount);
  return dates.filter((_, index) => index % step === 0);
}

/** No label twice in a row: a few months have only one year. */
export const getTimeTicks = (
  scale: ScaleTime<number, number>,
  { tickCount, tickFormat = scale.tickFormat() }: TimeAxis,
): Tick[] =>
  getDates(scale, tickCount)
    .map((date) => ({ at: scale(date), label: tickFormat(date) }))
    .filter(({ label }, index, ticks) => label !== ticks[index - 1]?.label);
