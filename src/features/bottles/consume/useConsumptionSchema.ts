import { useIntl } from 'react-intl';
import { z } from 'zod';

import type { BottleSizeKey, ConsumptionTypeKey } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { getWeekFromToday } from '@/localisation/dates';
import type { ConsumeBottlesFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { defineMessages } from '@/utils/defineMessages';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';

const messages = defineMessages({
  tooLate: { defaultMessage: 'The consumption date cannot be that far in the future.', id: 'txBtQw+V' },
});

export type ConsumptionFormValues = ConsumeBottlesFormValues & {
  /** Of bottles that were drunk elsewhere. */
  bottleSize?: BottleSizeKey;
};

/** The rules for what is said about consumed bottles, now or afterwards. */
export function useConsumptionSchema(defaultValues: ConsumptionFormValues) {
  const { formatMessage } = useIntl();
  const rules = useBottleRules();
  return z.object({
    iBottles: z.custom<number[]>(),
    consumptionType: z.custom<ConsumptionTypeKey>(),
    consumptionDate: z.custom<Date>().refine((date) => date <= getWeekFromToday(), formatMessage(messages.tooLate)),
    bottleCostAndCurrency: rules.amount(defaultValues.bottleCostAndCurrency),
    consumptionRevenueCostAndCurrency: rules.amount(defaultValues.consumptionRevenueCostAndCurrency),
    purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE),
    consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION),
  });
}
