import type { Wine, WineValuations } from '@/api/records/wine';
import { DEFAULT_SIZE } from '@/constants/bottleSizes';

const findValuationBySize = <Row extends { Size?: string }>(
  list: readonly Row[] | undefined,
  size: string = DEFAULT_SIZE.Size,
): Row | undefined => list?.find(({ Size }) => Size === size) ?? list?.[0];

export const getCommunityValuation = (wine: Wine) => findValuationBySize(wine.Value?.Community);

export const getAuctionValuation = (wine: Wine) => findValuationBySize(wine.Value?.Auction);

/** Ignores values of 0. */
export const getUserValuation = (valuations: WineValuations | null) =>
  findValuationBySize(valuations?.valuations.filter(({ Valuation }) => Valuation));
