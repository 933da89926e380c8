import { useIntl } from 'react-intl';

type Cost = { BottleCost?: number; BottleCostCurrency?: string };

/** The platform's formatters throw at anything else. */
const CURRENCY_CODE = /^[a-z]{3}$/i;

/** Gives what a bottle cost, in the currency of its purchase; nothing for one that cost nothing. */
export function useFormatCost() {
  const { formatNumber } = useIntl();
  return ({ BottleCost, BottleCostCurrency: currency }: Cost): string | undefined => {
    const cost = Number(BottleCost);
    if (!cost || !currency) return undefined;
    return formatNumber(cost, CURRENCY_CODE.test(currency) ? { style: 'currency', currency } : {});
  };
}
