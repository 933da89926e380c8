import { useIntl } from 'react-intl';
import { z } from 'zod';

import { isMistypedDate } from '@/design-system/dates/typedDay';
import { getWeekFromToday } from '@/localisation/dates';
import { selectLocale } from '@/store/preferences/preferencesSlice';
import { isAmountOrEmpty } from '@/store/collection/model/bottleForms/amounts';
import type { CostAndCurrency, FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';

import { messages as formMessages } from './messages';
import { validateDateIsBeforeOrEqual } from './validators';

const messages = defineMessages({
  quantity: { defaultMessage: 'The minimum value is 1', id: 'KE1comAG' },
  noteLength: { defaultMessage: 'Please use at most {count, number} characters.', id: 'q6N4RQNJ' },
  amount: { defaultMessage: 'Please enter an amount such as {example}.', id: 'GJSHkega' },
  purchaseDate: { defaultMessage: 'Purchase date must be before or equal to delivery date.', id: 'VnEgN5Lf' },
  deliveryDate: { defaultMessage: 'Delivery date must be after or equal to purchase date.', id: 'RofK/BOp' },
});

type DatePair = { purchaseDate?: FormDate; deliveryDate?: FormDate };

/** The pieces from which the forms of bottles make their schemas. */
export function useBottleRules() {
  const { formatMessage, formatNumber } = useIntl();
  const locale = useAppSelector(selectLocale);

  /** The field says itself what is wrong with a text: this error still stands for a moment when that is corrected. */
  const date = z.custom<FormDate>().refine((value) => !isMistypedDate(value), { error: '' });

  return {
    date,

    consumptionDate: date.refine(
      (value) => !(value instanceof Date) || value <= getWeekFromToday(),
      formatMessage(formMessages.consumptionTooLate),
    ),

    quantity: z.custom<number | ''>().refine((quantity) => Number(quantity) >= 1, formatMessage(messages.quantity)),

    /** The note that the form starts with passes, whatever its length. */
    note: (maxLength: number, starting?: string) =>
      z
        .custom<string | undefined>()
        .refine(
          (note = '') => note === starting || note.length <= maxLength,
          formatMessage(messages.noteLength, { count: maxLength }),
        ),

    /** The amount that the form starts with passes as it is: the member may read its point as a separator. */
    amount: (starting?: CostAndCurrency) =>
      z.custom<CostAndCurrency | undefined>().refine(
        (amount) => !amount || amount.cost === starting?.cost || isAmountOrEmpty(amount.cost, locale),
        formatMessage(messages.amount, {
          example: formatNumber(1234.5, { minimumFractionDigits: 2, useGrouping: false }),
        }),
      ),

    /** Refines the schema of a form with both dates; the messages stand under both. */
    dates: ({ purchaseDate, deliveryDate }: DatePair, { addIssue }: z.RefinementCtx) => {
      if (validateDateIsBeforeOrEqual({ date: purchaseDate, maxDate: deliveryDate }) !== false) return;
      for (const field of ['purchaseDate', 'deliveryDate'] as const) {
        addIssue({ code: 'custom', path: [field], message: formatMessage(messages[field]) });
      }
    },
  };
}
