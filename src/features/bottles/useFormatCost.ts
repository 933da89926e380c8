import { useFormatMoney } from '@/localisation/useFormatMoney';

type Cost = { BottleCost?: number; BottleCostCurrency?: string };

/** Formats a bottle's cost in the currency of its purchase. Returns `undefined` for a cost of 0. */
export function useFormatCost() {
  const formatMoney = useFormatMoney();
  return ({ BottleCost: cost, BottleCostCurrency: currency }: Cost): string | undefined =>
    cost && currency ? formatMoney(cost, currency) : undefined;
}
