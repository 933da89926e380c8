const share = (count: number, total: number) => Math.round((count * 100) / total);

/** What whole number of percent each of three counts makes up. They always add up to 100, unless there is nothing. */
export function getPercentages(first: number, second: number, third: number): [number, number, number] {
  const total = first + second + third;
  if (!total) return [0, 0, 0];
  const firstShare = share(first, total);
  // Where both are rounded up, nothing may be left below 0.
  const secondShare = Math.min(share(second, total), 100 - firstShare);
  return [firstShare, secondShare, 100 - firstShare - secondShare];
}
