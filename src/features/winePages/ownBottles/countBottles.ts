import type { Wine } from '@/api/records/wine';

const sumUp = (places: readonly { Quantity?: number }[] = []) =>
  places.reduce((sum, { Quantity = 0 }) => sum + Quantity, 0);

/**
 * Counts the member's bottles in the wine's record: pending, in the cellar and consumed. The store may contain fewer
 * until they have loaded.
 */
export const countBottles = ({ MyHoldings }: Pick<Wine, 'MyHoldings'>) =>
  sumUp(MyHoldings?.Pending) + sumUp(MyHoldings?.InCellar) + (MyHoldings?.Consumed?.length ?? 0);
