import { scaleUtc } from 'd3-scale';

import { getTimeAxis } from './cellarSizePeriods';
import { getTimeTicks } from './drawing/getTimeTicks';

it.each([
  [1, '2025-01-05', '2025-12-20', 'en-US', ['Apr', 'Jul', 'Oct']],
  [2, '2024-01-01', '2025-12-20', 'en-US', ["Jan '24", "Jul '24", "Jan '25", "Jul '25"]],
  [2, '2024-01-01', '2025-12-20', 'de-DE', ["Jan. '24", "Juli '24", "Jan. '25", "Juli '25"]],
  [5, '2021-03-01', '2025-12-20', 'en-US', ['2022', '2023', '2024', '2025']],
  [20, '2006-03-01', '2025-12-20', 'en-US', ['2010', '2015', '2020', '2025']],
  [20, '2025-03-01', '2025-09-01', 'en-US', ['2025']],
])('labels %d years from %s to %s in %s', (years, first, last, locale, labels) => {
  const scale = scaleUtc().domain([Date.parse(first), Date.parse(last)]);
  expect(getTimeTicks(scale, getTimeAxis(years, locale)).map(({ label }) => label)).toEqual(labels);
});
