import { scaleLinear } from 'd3-scale';

/** One ramp, darkest first. */
const colorMap = ['#851b48', '#96324d', '#a64851', '#b75f56', '#c8765a', '#d88c5f'] as const;

const [DARKEST, , , , , LIGHTEST] = colorMap;

const getRamp = (count: number, from: string, to: string) =>
  scaleLinear<string>()
    .domain([0, count || colorMap.length])
    .range([from, to]);

/** Returns a function from an element's index to its colour. */
export const fromDarkest = (count: number) => getRamp(count, DARKEST, LIGHTEST);
export const fromLightest = (count: number) => getRamp(count, LIGHTEST, DARKEST);
