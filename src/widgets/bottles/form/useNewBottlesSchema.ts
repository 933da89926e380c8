import { z } from 'zod';

import { NOTE_LENGTHS } from '@/constants/notes';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';

import { useBottleRules } from './useBottleRules';

type StartingValues = Pick<
  BottleFormValues,
  'bottleCostAndCurrency' | 'bottleNote' | 'consumptionNote' | 'purchaseNote'
>;

/** The rules for bottles that aren't in the collection yet: added by hand, queued, or imported. */
export function useNewBottlesSchema(start: StartingValues) {
  const rules = useBottleRules();
  return z
    .object({
      purchaseDate: rules.date,
      deliveryDate: rules.date,
      quantity: rules.quantity,
      bottleNote: rules.note(NOTE_LENGTHS.BOTTLE, start.bottleNote),
      // Only where the bottles may be consumed already.
      consumptionDate: rules.date.optional(),
      consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION, start.consumptionNote).optional(),
      purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE, start.purchaseNote),
      bottleCostAndCurrency: rules.amount(start.bottleCostAndCurrency),
    })
    .superRefine(rules.dates);
}
