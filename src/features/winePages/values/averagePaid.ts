import type { WinePurchase } from '@/api/records/purchase';

/** Average price of a bottle, over `quantity` bottles of its size. */
export type AveragePaid = { average: number; currency: string; quantity: number };

type Cost = Partial<
  Pick<
    WinePurchase,
    'Size' | 'ConvertedBottleCost' | 'BottleCost' | 'BottleCostCurrency' | 'Currency' | 'PurchaseQuantity'
  >
>;

/** The converted cost is in the member's currency, the plain one in that of the purchase. */
function getPaid({ ConvertedBottleCost, BottleCost, BottleCostCurrency, Currency }: Cost) {
  return ConvertedBottleCost === undefined
    ? { cost: BottleCost ?? 0, currency: BottleCostCurrency || Currency || '' }
    : { cost: ConvertedBottleCost, currency: Currency || BottleCostCurrency || '' };
}

/** Keyed by the label of the size. Ignores purchases without a cost. */
export function getAveragePaidPerSize(purchases: readonly Cost[]): Record<string, AveragePaid> {
  const bySize = new Map<string, AveragePaid>();
  for (const purchase of purchases) {
    const { cost, currency } = getPaid(purchase);
    const count = purchase.PurchaseQuantity ?? 0;
    if (cost <= 0 || count <= 0) continue;
    const size = purchase.Size || 'Unknown';
    const { average = 0, quantity = 0 } = bySize.get(size) ?? {};
    const total = average * quantity + cost * count;
    bySize.set(size, { average: total / (quantity + count), currency, quantity: quantity + count });
  }
  return Object.fromEntries(bySize);
}
