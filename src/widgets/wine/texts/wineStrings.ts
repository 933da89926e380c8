import { useIntl } from 'react-intl';

import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { internationalizeDate } from '@/localisation/internationalizeDate';
import { withoutUnknownSize } from '@/store/collection/model/bottles/describeSizes';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { parseCalendarDay } from '@/utils/isoDates';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';

const datedMessages = {
  purchase: wineStringMessages.purchase,
  Drank: wineStringMessages.Drank,
  Sold: wineStringMessages.Sold,
  Missing: wineStringMessages.Missing,
  Dropped: wineStringMessages.Dropped,
  Cooking: wineStringMessages.Cooking,
  Gifted: wineStringMessages.Gifted,
  Spoiled: wineStringMessages.Spoiled,
  Donated: wineStringMessages.Donated,
  Returned: wineStringMessages.Returned,
};

const isDatedKind = (kind: string): kind is keyof typeof datedMessages => Object.hasOwn(datedMessages, kind);

/**
 * "Purchased 01/05/24 (Due 03/01/24)", "Sold 01/05/24". The kind is "purchase" or the short name of a kind of
 * consumption; the dates are texts of the service.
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
  return formatMessage(datedMessages[isDatedKind(kind) ? kind : 'Drank'], { date: day });
}

const isAmountLabel = (label: string): label is 'price' | 'value' | 'revenue' =>
  ['price', 'value', 'revenue'].includes(label);

/** "$45 Price". Any text can be the label; "price", "value" and "revenue" stand for texts of the app. */
export function usePriceValueString(
  amount?: number | null,
  currencyCode: string | null = 'USD',
  label = '',
  format?: 'long' | 'short',
): string | undefined {
  const { formatMessage } = useIntl();
  if (!amount || amount < 0) return undefined;
  const name = isAmountLabel(label) ? formatMessage(wineStringMessages[label]) : label;
  return `${getFormattedCurrency({ value: amount, currencyCode, format })} ${name}`;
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
