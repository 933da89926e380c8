import { useIntl } from 'react-intl';
import { z } from 'zod';

import { isInvalidDate } from '@/design-system/dates/dateInput';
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

export function useBottleRules() {
  const { formatMessage, formatNumber } = useIntl();
  const locale = useAppSelector(selectLocale);

  /** The message is empty: the field shows its own, and this one would remain for a moment after a correction. */
  const date = z.custom<FormDate>().refine((value) => !isInvalidDate(value), { error: '' });

  return {
    date,

    consumptionDate: date.refine(
      (value) => !(value instanceof Date) || value <= getWeekFromToday(),
      formatMessage(formMessages.consumptionTooLate),
    ),

    quantity: z.custom<number | ''>().refine((quantity) => Number(quantity) >= 1, formatMessage(messages.quantity)),

    /** The form's initial note passes, whatever its length. */
    note: (maxLength: number, starting?: string) =>
      z
        .custom<string | undefined>()
        .refine(
          (note = '') => note === starting || note.length <= maxLength,
          formatMessage(messages.noteLength, { count: maxLength }),
        ),

    /** The form's initial amount passes as it is: its decimal point may be a thousands separator in the locale. */
    amount: (starting?: CostAndCurrency) =>
      z.custom<CostAndCurrency | undefined>().refine(
        (amount) => !amount || amount.cost === starting?.cost || isAmountOrEmpty(amount.cost, locale),
        formatMessage(messages.amount, {
          example: formatNumber(1234.5, { minimumFractionDigits: 2, useGrouping: false }),
        }),
      ),

    /** For `superRefine` in forms with both dates, each of which gets an error. */
    dates: ({ purchaseDate, deliveryDate }: DatePair, { addIssue }: z.RefinementCtx) => {
      if (validateDateIsBeforeOrEqual({ date: purchaseDate, maxDate: deliveryDate }) !== false) return;
      for (const field of ['purchaseDate', 'deliveryDate'] as const) {
        addIssue({ code: 'custom', path: [field], message: formatMessage(messages[field]) });
      }
    },
  };
}
