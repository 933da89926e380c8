import { pick } from 'es-toolkit/object/pick';
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';
import { z } from 'zod';

import { BottleState, ConsumptionTypeKey, MIXED_CODE } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { newDateWithoutTime } from '@/localisation/dates';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';

import type { QueueItemValues } from './useEditBulkBottlesDefaults';

export function useBulkForm(defaultValues: QueueItemValues) {
  const rules = useBottleRules();
  const form = useBottleForm<QueueItemValues>({
    defaultValues,
    schema: z
      .object({
        purchaseDate: z.custom<FormDate>(),
        deliveryDate: z.custom<FormDate>(),
        quantity: rules.quantity,
        bottleNote: rules.note(NOTE_LENGTHS.BOTTLE),
        consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION),
        purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE),
        bottleCostAndCurrency: rules.amount(defaultValues.bottleCostAndCurrency),
      })
      .superRefine(rules.dates),
  });
  const { control, getValues, setValue } = form;
  const status = useWatch({ control, name: 'status' });
  const before = useRef<QueueItemValues>(undefined);

  const set = (values: Partial<QueueItemValues>) => {
    for (const [field, value] of Object.entries(values)) {
      setValue(field as keyof QueueItemValues, value, { shouldDirty: true, shouldValidate: true });
    }
  };

  /** A bottle that was drunk elsewhere is one bottle, drunk today unless the member says otherwise. */
  const chooseStatus = (next: BottleState) => {
    if (next === status) return;
    if (next === BottleState.CONSUMED) {
      before.current = getValues();
      const { consumptionType } = before.current;
      set({
        quantity: 1,
        consumptionDate: newDateWithoutTime(),
        consumptionType: consumptionType === MIXED_CODE ? ConsumptionTypeKey.RESTAURANT_PURCHASE : consumptionType,
      });
    } else if (before.current) {
      set(pick(before.current, ['quantity', 'consumptionDate', 'consumptionType']));
      before.current = undefined;
    }
    set({ status: next });
  };

  return { form, status, chooseStatus };
}

export type BulkForm = ReturnType<typeof useBulkForm>;
