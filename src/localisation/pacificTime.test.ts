import { formatUTCtoLA, parseLATimeToUTC } from './pacificTime';

it.each([
  ['winter', '2024-01-15T12:30:00', '2024-01-15T20:30:00Z'],
  ['summer', '2024-07-15T13:30:00', '2024-07-15T20:30:00Z'],
  ['midnight', '2024-07-15T00:00:00', '2024-07-15T07:00:00Z'],
  ['the last minute before summer time', '2024-03-10T01:59:00', '2024-03-10T09:59:00Z'],
  ['the first minute of summer time', '2024-03-10T03:00:00', '2024-03-10T10:00:00Z'],
  ['the hour that is repeated in autumn', '2024-11-03T01:30:00', '2024-11-03T08:30:00Z'],
  ['the first minute after it', '2024-11-03T02:00:00', '2024-11-03T10:00:00Z'],
])('Pacific time: %s', (_, stamp, instant) => {
  expect(parseLATimeToUTC(stamp)).toEqual(new Date(instant));
  expect(formatUTCtoLA(new Date(instant))).toBe(stamp);
});

it('counts a time inside the skipped hour as standard time', () => {
  expect(parseLATimeToUTC('2024-03-10T02:30:00')).toEqual(new Date('2024-03-10T10:30:00Z'));
});

it.each([
  ['2024-01-15 12:30:00', 'Invalid timestamp format. Expected "YYYY-MM-DDTHH:mm:ss"'],
  ['2024-02-30T12:30:00', 'Invalid date'],
  ['2024-13-01T12:30:00', 'Invalid date'],
])('rejects %s', (stamp, message) => {
  expect(() => parseLATimeToUTC(stamp)).toThrow(new Error(message));
});

it('refuses to format an invalid date', () => {
  expect(() => formatUTCtoLA(new Date(''))).toThrow(new Error('Invalid date object'));
});
