import { NON_VINTAGE } from '@/constants/bottles';

type Dated = { Vintage: number };

/** Non-vintage first, then from the newest year to the oldest. */
export function sortVintages(a: Dated, b: Dated) {
  if (a.Vintage === b.Vintage) return 0;
  if (a.Vintage === NON_VINTAGE) return -1;
  if (b.Vintage === NON_VINTAGE) return 1;
  return b.Vintage - a.Vintage;
}
