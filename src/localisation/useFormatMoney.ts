import { useIntl } from 'react-intl';

import { currencyStyle } from './formatters';

/** Gives the function that writes out an amount in the member's locale. */
export function useFormatMoney() {
  const { formatNumber } = useIntl();
  return (amount: number, currency = '') => formatNumber(amount, currencyStyle(currency));
}
