const share = (count: number, total: number) => Math.round((count * 100) / total);

/** Rounded percentages of three counts. They add up to 100, unless all counts are 0. */
export function getPercentages(first: number, second: number, third: number): [number, number, number] {
  const total = first + second + third;
  if (!total) return [0, 0, 0];
  const firstShare = share(first, total);
  // If both were rounded up, the third could fall below 0.
  const secondShare = Math.min(share(second, total), 100 - firstShare);
  return [firstShare, secondShare, 100 - firstShare - secondShare];
}
