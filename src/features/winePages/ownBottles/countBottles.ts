import type { Wine } from '@/api/records/wine';

const sumUp = (places: readonly { Quantity?: number }[] = []) =>
  places.reduce((sum, { Quantity = 0 }) => sum + Quantity, 0);

/** All that the member has ever had of the wine, by its record. Fewer may be held here until they are loaded. */
export const countBottles = ({ MyHoldings }: Pick<Wine, 'MyHoldings'>) =>
  sumUp(MyHoldings?.Pending) + sumUp(MyHoldings?.InCellar) + (MyHoldings?.Consumed?.length ?? 0);
