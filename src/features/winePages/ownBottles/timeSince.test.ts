import { millisPerDay } from '@/utils/isoDates';

import { timeSince } from './timeSince';

it.each([
  [-3, ''],
  [0.99, ''],
  [1, '1d'],
  [6, '6d'],
  [7, '1w'],
  [29, '4w'],
  [364, '12m'],
  [800, '2y'],
  [NaN, ''],
])('formats %d days as "%s"', (days, age) => {
  jest.useFakeTimers({ now: Date.UTC(2024, 5, 1) });
  expect(timeSince(new Date(Date.now() - days * millisPerDay))).toBe(age);
});
