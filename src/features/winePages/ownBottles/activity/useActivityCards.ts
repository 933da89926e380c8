import { useIntl } from 'react-intl';

import { getFormattedCurrency } from '@/localisation/getFormattedCurrency';
import { defineMessages } from '@/utils/defineMessages';
import { cutToDay } from '@/utils/isoDates';

import { isConsumption, type ActivityEntry } from './activityEntries';
import { useConsumptionLabel } from './useConsumptionLabel';
import type { ActivityCardFields } from './YourActivityCard';

const messages = defineMessages({ reviewed: { defaultMessage: 'posted a review', id: 't8QJhclh' } });

/** `type` is the type of the wine, such as "Sake". */
export function useActivityCards(activity: readonly ActivityEntry[], type?: string): ActivityCardFields[] {
  const { formatMessage, locale } = useIntl();
  const getConsumptionLabel = useConsumptionLabel({ type });

  return activity.flatMap((entry) => {
    const cards: ActivityCardFields[] = [];
    if ('TastingDate' in entry && entry.TastingDate) {
      const { TastingDate: date, TastingNotes: bodyText, Rating: rating } = entry;
      cards.push({ date, bodyText, rating, actionText: formatMessage(messages.reviewed) });
    }
    if (isConsumption(entry)) {
      const { ConsumptionDate: date, ConsumptionNote: bodyText } = entry;
      const { ConsumptionRevenue: value, ConsumptionRevenueCurrency: currencyCode } = entry;
      cards.push({
        date: cutToDay(date),
        bodyText,
        actionText: getConsumptionLabel(entry.iConsumptionType),
        subText: value ? getFormattedCurrency({ value, locale, currencyCode }) : undefined,
      });
    }
    return cards;
  });
}
