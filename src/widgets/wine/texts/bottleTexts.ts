import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { readLocation } from '@/store/collection/model/bottleForms/commonValues';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useInternationalizedDate } from '@/store/preferences/useInternationalizedDate';
import { selectDefaultCurrencyCode, selectShowPrice } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { parseCalendarDay } from '@/utils/isoDates';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';

import { useDateString, usePriceValueString } from './wineStrings';

const messages = defineMessages({ due: { id: '5vDqi+KG', defaultMessage: 'Due {date}' } });

/** How the bottle was consumed, when it was purchased, or where it is. */
export function useBottleTitleText(bottle: Bottle): string | undefined {
  const consumed = useDateString(bottle.ConsumptionDate, bottle.ShortType);
  const purchased = useDateString(bottle.PurchaseDate, 'purchase');
  if (bottle.BottleState === BottleState.CONSUMED) return consumed;
  if (bottle.BottleState === BottleState.PENDING) return purchased;
  return `${readLocation(bottle.Location)} ${bottle.Bin ? `(${bottle.Bin})` : ''}`;
}

export type BottleTextFields = {
  bottleState?: number;
  size?: string;
  iBottle?: number;
  price?: number;
  /** Defaults to the member's currency, which may have changed since the price loaded. */
  priceCurrency?: string;
  /** Dates as the service sends them. */
  purchaseDate?: string;
  deliveryDate?: string;
  storeName?: string;
  revenue?: number | null;
  revenueCurrency?: string;
};

/** "750ml • 987 • $45 Price" */
export function useBottleDataText(bottle: BottleTextFields): string {
  const { formatMessage } = useIntl();
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const showPrice = useAppSelector(selectShowPrice);
  const price = usePriceValueString(showPrice ? bottle.price : undefined, bottle.priceCurrency || currency, 'price');
  const revenue = usePriceValueString(bottle.revenue, bottle.revenueCurrency, 'revenue');
  const purchaseDay = useInternationalizedDate(parseCalendarDay(bottle.purchaseDate));
  const deliveryDay = useInternationalizedDate(parseCalendarDay(bottle.deliveryDate));

  const { bottleState, size, iBottle, storeName } = bottle;
  // Consumed is state 0.
  if (bottleState === undefined) return '';
  const fields = {
    [BottleState.IN_MY_CELLAR]: [size, iBottle, price],
    [BottleState.PENDING]: [
      size,
      purchaseDay && formatMessage(wineStringMessages.purchase, { date: purchaseDay }),
      deliveryDay && formatMessage(messages.due, { date: deliveryDay }),
      storeName,
      price,
    ],
    [BottleState.CONSUMED]: [size, iBottle, price, revenue],
  }[bottleState];
  return (fields ?? []).filter(Boolean).join(' • ');
}
