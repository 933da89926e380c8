import { useIntl } from 'react-intl';

/** The platform's formatters throw at anything else. */
const CURRENCY_CODE = /^[a-z]{3}$/i;

/** Gives the function that writes out an amount in the member's locale. Odd currencies leave the number alone. */
export function useFormatMoney() {
  const { formatNumber } = useIntl();
  return (amount: number, currency = '') =>
    formatNumber(amount, CURRENCY_CODE.test(currency) ? { style: 'currency', currency } : {});
}
