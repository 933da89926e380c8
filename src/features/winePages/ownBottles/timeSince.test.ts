import { getDeviceTimeZone } from '@/platform/locale';

import { timeSince } from './timeSince';

jest.mock('@/platform/locale', () => ({ ...jest.requireActual('@/platform/locale'), getDeviceTimeZone: jest.fn() }));

it.each([
  ['2024-06-04', ''],
  ['2024-06-01', ''],
  ['2024-05-31', '1d'],
  ['2024-05-26', '6d'],
  ['2024-05-25', '1w'],
  ['2024-05-03', '4w'],
  ['2023-06-03', '12m'],
  ['2022-03-24', '2y'],
  ['', ''],
])('formats %s as "%s"', (date, age) => {
  // 21:00 on 1 June in Honolulu, 3:00 on 2 June in New York, where the app started.
  jest.useFakeTimers({ now: Date.UTC(2024, 5, 2, 7) });
  jest.mocked(getDeviceTimeZone).mockReturnValue('Pacific/Honolulu');
  expect(timeSince(date)).toBe(age);
});
