import { useIntl } from 'react-intl';

import { currencyStyle } from './formatters';
import { keepLeftToRight } from './keepLeftToRight';

/** Gives the function that writes out an amount in the member's locale. */
export function useFormatMoney() {
  const { formatNumber } = useIntl();
  return (amount: number, currency = '') => keepLeftToRight(formatNumber(amount, currencyStyle(currency)));
}
