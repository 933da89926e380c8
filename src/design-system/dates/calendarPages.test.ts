import { getDays, getMonths, getYears, isOutside, turnPage } from './calendarPages';

it.each([
  // 1 March 2024 was a Friday.
  ['en-US', '2024-03', 5, 31],
  ['de-DE', '2024-03', 4, 31],
  ['en-US', '2024-02', 4, 29],
  ['en-US', '2026-02', 0, 28],
])('in %s the month %s begins after %d empty cells', (locale, month, gap, length) => {
  const days = getDays(month, locale);
  expect(days.indexOf(`${month}-01`)).toBe(gap);
  expect(days).toHaveLength(gap + length);
  expect(days.at(-1)).toBe(`${month}-${length}`);
});

it('turns pages of each view', () => {
  expect(turnPage('2024-01', 'day', -1)).toBe('2023-12');
  expect(turnPage('2024-01', 'month', 1)).toBe('2025-01');
  expect(turnPage('2024-01', 'year', -1)).toBe('2012-01');
  expect(getYears('2024')).toEqual(getYears('2027'));
  expect(getMonths('2024').at(-1)).toBe('2024-12');
});

it('disables days, months and years only if they contain no allowed day', () => {
  const isDisabled = (period: string) => isOutside(period, '2024-03-02', '2025-01-20');
  expect(['2024-03-01', '2024-02', '2023', '2025-02', '2026'].map(isDisabled)).toEqual(Array(5).fill(true));
  expect(['2024-03-02', '2024-03', '2024', '2025-01', '2025-01-20'].map(isDisabled)).toEqual(Array(5).fill(false));
});
