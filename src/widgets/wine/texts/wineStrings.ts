import { useIntl, type MessageDescriptor } from 'react-intl';

import { ConsumptionTypeKey } from '@/constants/bottles';
import { CONSUMPTION_TYPES } from '@/constants/consumptionTypes';
import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { internationalizeDate } from '@/localisation/internationalizeDate';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { parseCalendarDay } from '@/utils/isoDates';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';

const consumptionMessages: Record<ConsumptionTypeKey, MessageDescriptor> = {
  [ConsumptionTypeKey.DELETE_BOTTLE]: wineStringMessages.Drank,
  [ConsumptionTypeKey.DRANK_FROM_CELLAR]: wineStringMessages.Drank,
  [ConsumptionTypeKey.GAVE_AS_GIFT]: wineStringMessages.Gifted,
  [ConsumptionTypeKey.RESTAURANT_PURCHASE]: wineStringMessages.Drank,
  [ConsumptionTypeKey.SOLD_OR_TRADED]: wineStringMessages.Sold,
  [ConsumptionTypeKey.SPOILED_AND_RETURNED]: wineStringMessages.Returned,
  [ConsumptionTypeKey.HAD_A_TASTE]: wineStringMessages.Drank,
  [ConsumptionTypeKey.DROPPED_OR_BROKE]: wineStringMessages.Dropped,
  [ConsumptionTypeKey.SPOILED_NOT_RETURNED]: wineStringMessages.Spoiled,
  [ConsumptionTypeKey.MISSING_OR_DRANK]: wineStringMessages.Missing,
  [ConsumptionTypeKey.DONATED]: wineStringMessages.Donated,
  [ConsumptionTypeKey.CONSUMED_BY_FAMILY]: wineStringMessages.Drank,
  [ConsumptionTypeKey.DRANK_FROM_FRIENDS_CELLAR]: wineStringMessages.Drank,
  [ConsumptionTypeKey.USED_FOR_COOKING]: wineStringMessages.Cooking,
  [ConsumptionTypeKey.BROUGHT_TO_TASTING]: wineStringMessages.Drank,
};

const datedMessages = new Map([
  ['purchase', wineStringMessages.purchase],
  ...CONSUMPTION_TYPES.map((kind) => [kind.ShortType, consumptionMessages[kind.iConsumptionType]] as const),
]);

/**
 * "Purchased 01/05/24 (Due 03/01/24)", "Sold 01/05/24". `kind` is "purchase" or the short name of a consumption type;
 * the dates are as the service sends them.
 */
export function useDateString(date?: string, kind = 'Drank', delivered?: string): string | undefined {
  const { formatMessage } = useIntl();
  const locale = useAppSelector(selectLocale);
  const format = (text?: string) => {
    const calendarDay = parseCalendarDay(text);
    return calendarDay === undefined ? undefined : internationalizeDate(calendarDay, {}, locale);
  };
  const day = format(date);
  if (!day) return undefined;
  const dayOfDelivery = format(delivered);
  if (dayOfDelivery && dayOfDelivery !== day) {
    return formatMessage(wineStringMessages.purchasedDelivered, { date: day, delivered: dayOfDelivery });
  }
  return formatMessage(datedMessages.get(kind) ?? wineStringMessages.Drank, { date: day });
}

const isAmountLabel = (label: string): label is 'price' | 'value' | 'revenue' =>
  ['price', 'value', 'revenue'].includes(label);

/** "$45 Price". The label can be any text; the app has its own texts for "price", "value" and "revenue". */
export function usePriceValueString(
  amount?: number | null,
  currencyCode: string | null = 'USD',
  label = '',
  format?: 'long' | 'short',
): string | undefined {
  const { formatMessage, locale } = useIntl();
  if (!amount || amount < 0) return undefined;
  const name = isAmountLabel(label) ? formatMessage(wineStringMessages[label]) : label;
  return `${getFormattedCurrency({ value: amount, locale, currencyCode, format })} ${name}`;
}

/** "2 Bottles (750ml)" */
export function useQuantityAndSizesString(count = 0, size = 'N/A') {
  const { formatMessage } = useIntl();
  return count ? withoutUnknownSize(formatMessage(wineStringMessages.quantityAndSizes, { count, size })) : undefined;
}

/** "1.5K Reviews" */
export function useReviewCountString(noteCount = 0, hideWhenEmpty = false) {
  const { formatMessage } = useIntl();
  return hideWhenEmpty && !noteCount ? undefined : formatMessage(wineStringMessages.numberOfReviews, { noteCount });
}

/** "Drinkability 4.25" */
export function useDrinkabilityString(drinkability?: number) {
  const { formatNumber } = useIntl();
  return drinkability ? `Drinkability ${formatNumber(drinkability, { maximumFractionDigits: 2 })}` : undefined;
}
