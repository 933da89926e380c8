import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import { getConsumptionTypeForKey } from '@/constants/consumptionTypes';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import { readAmount } from '@/store/collection/model/bottleForms/amounts';
import { toDayText } from '@/store/collection/model/bottleForms/formDates';
import { defineMessages } from '@/utils/defineMessages';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';
import { useDateString, usePriceValueString, useQuantityAndSizesString } from '@/widgets/wine/texts/wineStrings';

const messages = defineMessages({
  consumed: { defaultMessage: 'Consumed', id: 'hXTHFlcq' },
  pending: { defaultMessage: 'Pending', id: 'eKEL/gUq' },
});

export function useAddBottleInfo({ item }: { item: AddBottleQueueItem }) {
  const { formatMessage } = useIntl();
  const { status, location, bin, storeName, bottleCostAndCurrency: price } = item;
  const amount = useQuantityAndSizesString(item.quantity, getBottleSizeFromiSize(item.bottleSize).Size);
  const cost = usePriceValueString(readAmount(price.cost), price.currency, 'price', 'long');
  const purchase = useDateString(toDayText(item.purchaseDate), 'purchase', toDayText(item.deliveryDate));
  const consumption = useDateString(
    toDayText(item.consumptionDate),
    getConsumptionTypeForKey(item.consumptionType)?.ShortType,
  );

  const parts = {
    [BottleState.CONSUMED]: [amount, formatMessage(messages.consumed), consumption, cost],
    [BottleState.PENDING]: [amount, formatMessage(messages.pending), purchase, storeName, cost],
    [BottleState.IN_MY_CELLAR]: [amount, getLocationBinString([{ location, bin }]), purchase, storeName, cost],
  }[status];
  return { bottleInfo: parts.filter(Boolean).join(' · ') };
}
