import { groupBy } from 'es-toolkit/array/groupBy';

import type { WinePurchase } from '@/api/records/purchase';
import type { Bottle } from '@/store/collection/model/bottles/bottle';

import { filterBottleByFlow, filterPurchasesByFlow, type Flow } from './flows';

export type PurchaseSection = {
  title?: string;
  purchase: WinePurchase;
  data: Bottle[];
};

/** One section per purchase that the flow lists, with those of its bottles that can be selected. */
export function getPurchaseSections(
  purchases: readonly WinePurchase[],
  bottles: readonly Bottle[],
  flow: Flow,
): PurchaseSection[] {
  const listed = groupBy(
    bottles.filter((bottle) => filterBottleByFlow(bottle, flow)),
    ({ iPurchase = 0 }) => iPurchase,
  );
  return filterPurchasesByFlow(purchases, flow).map((purchase) => {
    // The store may still contain bottles that were deleted elsewhere.
    const left = new Set(purchase.Bottles.map(({ iInventory }) => iInventory));
    const data = (listed[purchase.iPurchase] ?? []).filter(({ iBottle }) => left.has(iBottle));
    return { title: purchase.PurchaseDate, purchase, data };
  });
}
