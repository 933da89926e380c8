import { useIntl } from 'react-intl';

import { currencyStyle } from './formatters';
import { keepLeftToRight } from './keepLeftToRight';

export function useFormatMoney() {
  const { formatNumber } = useIntl();
  return (amount: number, currency = '') => keepLeftToRight(formatNumber(amount, currencyStyle(currency)));
}
