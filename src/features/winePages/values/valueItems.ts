import type { AuctionAverage, CommunityAverage, PersonalValuation } from '@/api/records/wine';
import { BOTTLE_SIZES } from '@/constants/bottleSizes';

import type { AveragePaid } from './averagePaid';

export type ValueItem = {
  size: string;
  value: number;
  currency: string;
  /** Placeholder for a missing value. */
  displayValue?: string;
  /** Larger ones come first. */
  sortSize?: number;
};

export const readCurrency = (code: unknown): string =>
  typeof code === 'string' && /^[A-Z]{3}$/.test(code) ? code : 'USD';

const getEmptyItem = (size: string): ValueItem => ({ size, value: 0, currency: 'USD', displayValue: '--' });

const union = (...lists: (readonly (string | undefined)[])[]) => [
  ...new Set(lists.flat().filter((size): size is string => !!size)),
];

/** One item per size: those of the rows, in their order, then the others in `sizes`. */
function createValueItemsWithPlaceholders<Row extends { Size?: string }>(
  rows: readonly Row[] = [],
  sizes: readonly string[],
  getValue: (row: Row) => number | undefined,
  getCurrency: (row: Row) => string,
): ValueItem[] {
  return union(
    rows.map(({ Size }) => Size),
    sizes,
  ).map((size) => {
    const row = rows.find(({ Size }) => Size === size);
    const value = row && getValue(row);
    return row && value && value > 0 ? { size, value, currency: getCurrency(row) } : getEmptyItem(size);
  });
}

export const createCommunityValueItems = (community: readonly CommunityAverage[] | undefined, sizes: string[]) =>
  createValueItemsWithPlaceholders(
    community,
    sizes,
    ({ AveragePrice }) => AveragePrice,
    ({ TargetCurrency }) => readCurrency(TargetCurrency),
  );

export const createAuctionValueItems = (wmj: readonly AuctionAverage[] | undefined, sizes: string[]) =>
  createValueItemsWithPlaceholders(
    wmj,
    sizes,
    ({ Price }) => Price,
    ({ TargetCurrency }) => readCurrency(TargetCurrency),
  );

export const createYourPriceItems = (averagePaidPerSize: Partial<Record<string, AveragePaid>>, sizes: string[]) =>
  union(sizes, Object.keys(averagePaidPerSize)).map((size): ValueItem => {
    const { average = 0, currency = '' } = averagePaidPerSize[size] ?? {};
    return average > 0 ? { size, value: average, currency: currency || 'USD' } : getEmptyItem(size);
  });

export const createOwnValueItems = (valuations: readonly PersonalValuation[] = []) =>
  valuations.map(({ Size, Valuation, DefaultCurrency }): ValueItem => ({
    size: Size,
    value: Valuation ?? 0,
    currency: readCurrency(DefaultCurrency),
    sortSize: BOTTLE_SIZES.find((row) => row.Size === Size)?.SortSize ?? 0,
  }));

export const arrangeValueItems = (items: readonly ValueItem[]) =>
  items.filter(({ value }) => value > 0).sort((a, b) => (b.sortSize ?? 0) - (a.sortSize ?? 0));
