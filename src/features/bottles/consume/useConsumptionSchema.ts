import { z } from 'zod';

import type { BottleSizeKey, ConsumptionTypeKey } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import type { ConsumeBottlesFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';

export type ConsumptionFormValues = ConsumeBottlesFormValues & {
  /** For bottles that were drunk elsewhere. */
  bottleSize?: BottleSizeKey;
};

export function useConsumptionSchema(defaultValues: ConsumptionFormValues) {
  const rules = useBottleRules();
  return z.object({
    iBottles: z.custom<number[]>(),
    consumptionType: z.custom<ConsumptionTypeKey>(),
    consumptionDate: rules.consumptionDate,
    bottleCostAndCurrency: rules.amount(defaultValues.bottleCostAndCurrency),
    consumptionRevenueCostAndCurrency: rules.amount(defaultValues.consumptionRevenueCostAndCurrency),
    purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE, defaultValues.purchaseNote),
    consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION, defaultValues.consumptionNote),
  });
}
