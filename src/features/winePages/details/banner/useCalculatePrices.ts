import { useIntl } from 'react-intl';

import type { ValueOfSize, WineRecord, WineValuations } from '@/api/records/wine';
import { DEFAULT_SIZE } from '@/constants/bottleSizes';
import { defineMessages } from '@/utils/defineMessages';
import { readNumber } from '@/utils/readValue';

const messages = defineMessages({
  yourPrice: { defaultMessage: 'Your Price', id: 'e1QbWyQO' },
  yourValue: { defaultMessage: 'Your Value', id: 'g6af53ml' },
  averageValue: { defaultMessage: 'Average Value', id: '7Fhln1vv' },
  notAvailable: { defaultMessage: 'Not available', id: 'cPhKTw4r' },
});

const ofUsualSize = <Entry extends { Size: string }>(entries: readonly Entry[] | null | undefined) =>
  entries?.find(({ Size }) => Size === DEFAULT_SIZE.Size);

function findOwnValue(valuations: WineValuations | null): ValueOfSize | undefined {
  const own = ofUsualSize(valuations?.valuations.filter(({ Valuation }) => readNumber(Valuation)));
  return own && { Size: own.Size, Amount: Number(own.Valuation), Currency: own.DefaultCurrency || 'USD' };
}

/** What a bottle of the usual size is worth: to the member, else to the community. */
export function useCalculatePrices(
  { Value }: Pick<WineRecord, 'Value'>,
  valuations: WineValuations | null,
  showsPriceOnly: boolean,
) {
  const { formatMessage } = useIntl();
  const price = showsPriceOnly ? ofUsualSize(Value?.MyPrice) : undefined;
  if (price) return { pricePrimary: price, priceSecondary: formatMessage(messages.yourPrice) };
  const ownValue = findOwnValue(valuations);
  if (ownValue) return { pricePrimary: ownValue, priceSecondary: formatMessage(messages.yourValue) };
  return {
    pricePrimary: ofUsualSize(Value?.Community) ?? formatMessage(messages.notAvailable),
    priceSecondary: formatMessage(messages.averageValue),
  };
}
