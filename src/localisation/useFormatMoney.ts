import { useIntl } from 'react-intl';

import { currencyStyle } from './formatters';
import { forceLeftToRight } from './forceLeftToRight';

export function useFormatMoney() {
  const { formatNumber } = useIntl();
  return (amount: number, currency = '') => forceLeftToRight(formatNumber(amount, currencyStyle(currency)));
}
