import { useState } from 'react';
import { useIntl } from 'react-intl';
import { z } from 'zod';

import { NOTE_LENGTHS } from '@/constants/notes';
import type { PurchaseFormValues } from '@/store/collection/model/bottleForms/buyingPayloads';
import { selectUserDefaultStoreName } from '@/store/members/usersSlice';
import { selectDefaultCurrency } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useCurrencyInput } from '@/widgets/bottles/fields/options/useCurrencyInput';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';

import { getDefaultValues, type PurchaseToEdit } from './getDefaultValues';

const messages = defineMessages({
  priceLength: { defaultMessage: 'Please use at most {count, number} characters.', id: 'q6N4RQNJ' },
});

const MAX_PRICE_LENGTH = 25;

export function usePurchaseForm(purchase: PurchaseToEdit) {
  const { formatMessage } = useIntl();
  const rules = useBottleRules();
  const { currencies } = useCurrencyInput();
  const defaultStoreName = useAppSelector(selectUserDefaultStoreName);
  const defaultCurrency = useAppSelector(selectDefaultCurrency);
  // Fixed when the screen opens: lists that load later don't change what the member sees.
  const [defaultValues] = useState(() => getDefaultValues({ purchase, currencies, defaultStoreName, defaultCurrency }));

  const amount = rules.amount({ cost: defaultValues.bottleCost ?? '' });
  const schema = z
    .object({
      purchaseDate: rules.date,
      deliveryDate: rules.date,
      bottleCost: z.preprocess(
        (cost = '') => ({ cost }),
        amount.refine(
          (price) => (price?.cost.length ?? 0) <= MAX_PRICE_LENGTH,
          formatMessage(messages.priceLength, { count: MAX_PRICE_LENGTH }),
        ),
      ),
      purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE, defaultValues.purchaseNote),
    })
    .superRefine(rules.dates);
  return { defaultValues, form: useBottleForm<PurchaseFormValues>({ defaultValues, schema }) };
}
