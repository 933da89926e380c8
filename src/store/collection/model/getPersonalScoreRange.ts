/** Parses a member's score: "92" or "88-91". */
export function getPersonalScoreRange(score: string | number = ''): { min?: number; max?: number } {
  const [first, second = ''] = String(score ?? '').split('-');
  const min = parseInt(first ?? '', 10);
  const max = parseInt(second, 10);
  const lower = Number.isNaN(min) ? undefined : min;
  return { min: lower, max: Number.isNaN(max) ? lower : max };
}
