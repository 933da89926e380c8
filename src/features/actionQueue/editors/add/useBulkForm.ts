import { pick } from 'es-toolkit/object/pick';
import { useRef } from 'react';
import { useWatch } from 'react-hook-form';

import { BottleState, ConsumptionTypeKey, MIXED_CODE } from '@/constants/bottles';
import { newDateWithoutTime } from '@/localisation/dates';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useNewBottlesSchema } from '@/widgets/bottles/form/useNewBottlesSchema';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';
import { validateDateIsBeforeOrEqual } from '@/widgets/bottles/form/validators';

import type { QueueItemValues } from './useEditBulkBottlesDefaults';

export function useBulkForm(defaultValues: QueueItemValues) {
  const form = useBottleForm<QueueItemValues>({
    defaultValues,
    schema: useNewBottlesSchema(defaultValues),
  });
  const { control, formState, getValues, resetField, setValue } = form;
  const { errors } = formState;
  useShowValidationErrors(form);
  const status = useWatch({ control, name: 'status' });
  const before = useRef<QueueItemValues>(undefined);

  const set = (values: Partial<QueueItemValues>) => {
    for (const [field, value] of Object.entries(values)) {
      setValue(field as keyof QueueItemValues, value, { shouldDirty: true, shouldValidate: true });
    }
  };

  /** A consumed item is a single bottle, by default consumed today. Other statuses restore the previous values. */
  const chooseStatus = (next: BottleState) => {
    if (next === status) return;
    if (next === BottleState.CONSUMED) {
      // These fields are about to be hidden, and hidden errors would block the form.
      for (const name of ['purchaseDate', 'deliveryDate'] as const) if (errors[name]) resetField(name);
      // The initial delivery date can be before the purchase date, which would block the form too.
      const { purchaseDate, deliveryDate } = getValues();
      if (validateDateIsBeforeOrEqual({ date: purchaseDate, maxDate: deliveryDate }) === false) {
        set({ deliveryDate: purchaseDate });
      }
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
