import { createClock } from './clock';

afterEach(() => jest.useRealTimers());

test.each([
  ['2026-12-24T07:30:00Z', '2025-06-15', '2025-06-15T23:30:00'],
  ['2026-06-15T07:30:00Z', '2025-12-24', '2025-12-24T00:30:00'],
  ['2026-12-24T07:30:00Z', undefined, '2026-12-23T23:30:00'],
])('at %s, a clock with the start date %s shows %s', (now, startDate, expected) => {
  jest.useFakeTimers({ now: new Date(now) });
  const clock = createClock(startDate);
  expect(clock.pacificNow()).toBe(expected);
  expect(clock.today()).toBe(expected.slice(0, 10));
});
