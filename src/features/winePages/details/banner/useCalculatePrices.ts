import { useIntl } from 'react-intl';

import type { Wine, WineValuations, WineValueEntry } from '@/api/records/wine';
import { DEFAULT_SIZE } from '@/constants/bottleSizes';
import { defineMessages } from '@/utils/defineMessages';

const messages = defineMessages({
  yourPrice: { defaultMessage: 'Your Price', id: 'e1QbWyQO' },
  yourValue: { defaultMessage: 'Your Value', id: 'g6af53ml' },
  averageValue: { defaultMessage: 'Average Value', id: '7Fhln1vv' },
  notAvailable: { defaultMessage: 'Not available', id: 'cPhKTw4r' },
});

const isOfUsualSize = ({ Size = DEFAULT_SIZE.Size }: { Size?: string }) => Size === DEFAULT_SIZE.Size;

const findAmount = (amounts: readonly WineValueEntry[] | undefined) => amounts?.find(isOfUsualSize);

function findOwnValue(valuations: WineValuations | null): WineValueEntry | undefined {
  const own = valuations?.valuations.find((entry) => isOfUsualSize(entry) && entry.Valuation);
  return own && { Size: own.Size, Amount: own.Valuation ?? 0, Currency: own.DefaultCurrency || 'USD' };
}

/** Price or value of a bottle of the default size: the member's own, or the community's as fallback. */
export function useCalculatePrices(
  { Value }: Pick<Wine, 'Value'>,
  valuations: WineValuations | null,
  showsPriceOnly: boolean,
) {
  const { formatMessage } = useIntl();
  const price = showsPriceOnly ? findAmount(Value?.MyPrice) : undefined;
  if (price) return { pricePrimary: price, priceSecondary: formatMessage(messages.yourPrice) };
  const ownValue = findOwnValue(valuations);
  if (ownValue) return { pricePrimary: ownValue, priceSecondary: formatMessage(messages.yourValue) };
  return {
    pricePrimary: findAmount(Value?.Community) ?? formatMessage(messages.notAvailable),
    priceSecondary: formatMessage(messages.averageValue),
  };
}
