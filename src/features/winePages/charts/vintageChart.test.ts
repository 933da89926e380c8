import { filterWinesForChart } from './filterWinesForChart';
import { CHART_HEIGHT, getVintagePoints, layOutVintageChart } from './vintageChart';

const vintages = (...years: number[]) => years.map((Vintage) => ({ iWine: Vintage, Vintage, CScore: 90.04 }));
const from = (first: number, last: number) =>
  vintages(...Array.from({ length: last - first + 1 }, (_, index) => first + index));

it.each([
  ['the newest of seven', from(2010, 2016), 2016, [2016, 2015, 2014, 2013, 2012]],
  ['one in the middle', from(2010, 2016), 2013, [2013, 2012, 2014, 2011, 2015]],
  ['one far from the others', [...from(2000, 2004), ...vintages(2020)], 2020, [2020]],
  ['one of few, however far apart', vintages(2020, 1950), 2020, [1950, 2020]],
  ['a wine without a vintage', from(2010, 2016), 1001, [2010, 2011, 2012, 2013, 2014]],
  ['an unknown vintage', from(2010, 2016), undefined, [2010, 2011, 2012, 2013, 2014]],
])('chooses the vintages to compare with %s', (_, list, Vintage, years) => {
  const points = filterWinesForChart(list, Vintage ? { Vintage } : undefined);
  expect(points).toEqual(years.map((y) => ({ x: 90, y })));
});

it('shows wines without a vintage below the others, only if the current one is among them', () => {
  const list = vintages(1001, 2015, 2018);
  expect(getVintagePoints(list, 1001)?.map(({ y, isCurrent }) => [y, isCurrent])).toEqual([
    [2014, true],
    [2015, false],
    [2018, false],
  ]);
  expect(getVintagePoints(list, 2015)?.map(({ y }) => y)).toEqual([2015, 2018]);
});

it('places a vintage without a score at the mean of the others', () => {
  const [first, ...others] = vintages(2015, 2016, 2017);
  const list = [
    { ...first!, CScore: undefined },
    { ...others[0]!, CScore: 88 },
    { ...others[1]!, CScore: 91 },
  ];
  const points = getVintagePoints(list, 2016)!;
  expect(points[0]).toMatchObject({ x: 89.5, hasScore: false });

  const chart = layOutVintageChart(points, 380);
  expect(chart.points.map(({ left }) => left)).toEqual([190, 58, 322]);
  expect(chart.points.map(({ top }) => top)).toEqual([CHART_HEIGHT - 38, 70, 30]);
  expect(chart.ticks.map(({ year }) => year)).toEqual([2015, 2016, 2017]);
});

it('keeps the badges of neighbouring years apart, however old the oldest one is', () => {
  const points = getVintagePoints(vintages(1963, 2011, 2015, 2016), 2016)!;
  const tops = layOutVintageChart(points, 380).ticks.map(({ top }) => top);
  const distances = tops.slice(1).map((top, index) => tops[index]! - top);
  expect(Math.min(...distances)).toBeGreaterThan(24);
  expect(Math.max(...distances)).toBe(distances[0]);
});

it.each([
  ['no scores', vintages(2015, 2016).map((vintage) => ({ ...vintage, CScore: 0 }))],
  ['one vintage', vintages(2015)],
  ['no vintages', []],
])('shows no chart with %s', (_, list) => {
  expect(getVintagePoints(list, 2015)).toBeUndefined();
});
