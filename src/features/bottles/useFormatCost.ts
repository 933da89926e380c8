import { useFormatMoney } from '@/localisation/useFormatMoney';

type Cost = { BottleCost?: number; BottleCostCurrency?: string };

/** Gives what a bottle cost, in the currency of its purchase; nothing for one that cost nothing. */
export function useFormatCost() {
  const formatMoney = useFormatMoney();
  return ({ BottleCost: cost, BottleCostCurrency: currency }: Cost): string | undefined =>
    cost && currency ? formatMoney(cost, currency) : undefined;
}
