export const millisPerDay = 86_400_000;

/** The calendar day of an ISO text, at midnight of the device's own time zone. */
export function parseISODate(text: string) {
  const [year = NaN, month = NaN, day = NaN] = text.split(/\D/).map(Number);
  return new Date(year, month - 1, day);
}

/** A missing first date comes first, a missing second one last. */
export function sortDateAsc(first?: string, second?: string) {
  if (!first) return -1;
  if (!second) return 1;
  return Math.sign(parseISODate(first).getTime() - parseISODate(second).getTime());
}
