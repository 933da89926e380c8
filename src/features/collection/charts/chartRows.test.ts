import { chartCounts } from '@/api/records/chart';

import { fromDarkest, fromLightest } from './drawing/chartColors';
import { getDrinkingWindows, getLargestGroups, getSlices } from './chartRows';
import { fitSliceLabel } from './drawing/fitSliceLabel';

const groups = (rows: [label: string, count: number][]) => chartCounts(rows)!;
const labels = (bars: { content: string }[]) => bars.map(({ content }) => content);

it('shows the six largest groups with the largest on top, and prefers the first ones where counts are equal', () => {
  const rows = groups([
    ['Unknown', 90],
    ['a', 1],
    ['b', 5],
    ['c', 2],
    ['d', 9],
    ['e', 2],
    ['f', 2],
    ['g', 2],
    ['h', 3],
  ]);
  expect(labels(getLargestGroups(rows)).reverse()).toEqual(['d', 'b', 'h', 'c', 'e', 'f']);
});

it('shows the drinking windows from top to bottom in the order of the response, without empty ones', () => {
  const rows = groups([
    ['2025', 1],
    ['2026', 0],
    ['2027', 3],
    ['Unknown', 2],
  ]);
  expect(labels(getDrinkingWindows(rows))).toEqual(['2027', '2025']);
});

it('has no slices for a cellar without countries', () => expect(getSlices({})).toEqual([]));

it('decodes names, which screen readers and the labels of slices use as they are', () => {
  expect(labels(getLargestGroups(groups([['Gr&#252;ner Veltliner', 2]])))).toEqual(['Grüner Veltliner']);
  expect(getSlices({ Children: [{ Name: 'R&#233;union', Cellared: 1 }] })).toEqual([{ x: 'Réunion', y: 1 }]);
});

it('interpolates the colours of the elements between the ends of the ramp', () => {
  expect([0, 1].map(fromDarkest(2))).toEqual(['rgb(133, 27, 72)', 'rgb(175, 84, 84)']);
  expect([0, 1].map(fromLightest(2))).toEqual(['rgb(216, 140, 95)', 'rgb(175, 84, 84)']);
});

it.each([
  ['at the inner radius of a wide slice', 'Italy', 1, { start: 55, text: 'Italy' }],
  ['farther out in a thin slice', 'Italy', 0.12, { start: 100, text: 'Italy' }],
  ['truncated at the edge', 'Bosnia and Herzegovina', 1, { start: 55, text: 'Bosnia and He…' }],
  ['nowhere in a sliver', 'Italy', 0.08, undefined],
])('places the label of a country %s', (_, name, angle, label) => {
  expect(fitSliceLabel(name, { angle, gap: 3, radii: [55, 160], fontSize: 12 })).toEqual(label);
});
