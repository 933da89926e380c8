import { compareLaterFirst, parseCalendarDay, parseISODate, sortDateAsc } from './isoDates';

it('parses the calendar day of an ISO string', () => {
  expect(parseISODate('2024-02-29T23:59:00Z')).toEqual(new Date(2024, 1, 29));
});

it('sorts dates, missing ones first', () => {
  expect(sortDateAsc('2024-02-01', '2024-01-31')).toBe(1);
  expect(sortDateAsc('2024-01-31', '2024-02-01')).toBe(-1);
  expect(sortDateAsc('2024-02-01', '2024-02-01')).toBe(0);
  expect(sortDateAsc(undefined, '2024-02-01')).toBe(-1);
  expect(sortDateAsc('2024-02-01', undefined)).toBe(1);
});

it.each([
  ['2024-02-29', Date.UTC(2024, 1, 29)],
  ['2023-12-5T23:00:00', Date.UTC(2023, 11, 5)],
  ['0000-00-00', undefined],
  ['0001-01-01T00:00:00', undefined],
  ['2026-02-29', undefined],
  ['soon', undefined],
  ['', undefined],
  [null, undefined],
])('parses %p as the calendar day %p', (text, day) => expect(parseCalendarDay(text)).toBe(day));

it.each([
  [null, '2024-01-01', 1],
  ['2024-01-01', null, -1],
  [null, undefined, 0],
])('sorts %s and %s latest first, missing ones last', (a, b, order) => expect(compareLaterFirst(a, b)).toBe(order));
