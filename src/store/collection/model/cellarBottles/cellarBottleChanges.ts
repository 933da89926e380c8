import { NO_BIN_LABEL, FLOAT_LAST_ASC } from '@/constants/locations';
import { BottleState } from '@/constants/bottles';

import type { Bottle } from '../bottles/bottle';
import { type CellarBottle, rowFields } from './cellarBottle';

/**
 * Bottles without a bin sort last. `binSort` is the sort key of other bottles in the bin. Those in a new bin sort by its
 * name until the next load brings the service's sort key.
 */
export const getBinOrNone = (bin?: string, binSort = bin) =>
  bin && bin !== NO_BIN_LABEL ? { bin, binSort } : { bin: undefined, binSort: FLOAT_LAST_ASC };

export const undrunkBottle: Partial<CellarBottle> = {
  bottleState: BottleState.IN_MY_CELLAR,
  consumptionNote: undefined,
  consumptionDate: undefined,
  consumptionType: undefined,
  shortType: undefined,
};

const ML_PER_UNIT: Record<string, number> = { ml: 1, L: 1000, oz: 29.57 };
const ML_PER_SORT_SIZE = 62.5;

/** `SortSize` as in the service's rows, where it rises with the volume. That of `BOTTLE_SIZES` doesn't. */
function getSortSize(label = '') {
  const [, number, unit = ''] = /^([\d.]+)(\w+)$/.exec(label) ?? [];
  return number ? Math.round((Number(number) * (ML_PER_UNIT[unit] ?? 1)) / ML_PER_SORT_SIZE) : undefined;
}

export function toCellarBottleChanges(
  changes: Partial<Bottle>,
  { currency }: CellarBottle,
  binSort?: string,
): Partial<CellarBottle> {
  const translated: Record<string, unknown> = {};
  for (const { from, to, isOwn } of rowFields) {
    if (isOwn && from in changes) translated[to] = changes[from as keyof Bottle];
  }
  // These fields differ in more than the spelling of their names.
  if ('BottleCost' in changes) translated.nativePrice = changes.BottleCost;
  if ('BottleCostCurrency' in changes) translated.nativePriceCurrency = changes.BottleCostCurrency;
  if ('Size' in changes) translated.sortSize = getSortSize(changes.Size);
  if ('Bin' in changes) Object.assign(translated, getBinOrNone(changes.Bin, binSort));
  // `price` is in the member's currency. For a cost in another one, the next load brings the converted price.
  if (changes.BottleCostCurrency !== currency) delete translated.price;
  return translated;
}
