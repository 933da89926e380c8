import { useWatch } from 'react-hook-form';
import { z } from 'zod';

import { ConsumptionTypeKey, MIXED_CODE, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import type { ConsumeBottleQueueItem } from '@/store/actionQueue/queueItems';
import type { CostAndCurrency } from '@/store/collection/model/bottleForms/bottleFormValues';
import {
  checkIfIsConsumptionNoteConsumptionType,
  checkIfIsMoneyGatheredConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';
import { getDefaultValueForCollection } from '@/utils/getDefaultValueForCollection';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';

export type QueuedConsumptionValues = {
  consumptionType: ConsumptionTypeKey | typeof MIXED_CODE;
  consumptionDate: Date | typeof MULTIPLE_BOTTLE_DEFAULT_VALUE;
  consumptionNote: string;
  consumptionRevenueCostAndCurrency: CostAndCurrency;
};

type Items = readonly [ConsumeBottleQueueItem, ...ConsumeBottleQueueItem[]];

const getDefaults = (items: Items): QueuedConsumptionValues => ({
  consumptionType: getDefaultValueForCollection(items, 'consumptionType', MIXED_CODE) as ConsumptionTypeKey,
  consumptionDate: getDefaultValueForCollection(items, 'consumptionDate', MULTIPLE_BOTTLE_DEFAULT_VALUE) as Date,
  // Can only be edited for a single item.
  consumptionNote: items[0].consumptionNote,
  consumptionRevenueCostAndCurrency: items[0].consumptionRevenueCostAndCurrency,
});

export function useConsumptionForm(items: Items) {
  const rules = useBottleRules();
  const defaultValues = getDefaults(items);
  const isSingle = items.length === 1;
  const isSale = ({ consumptionType }: Pick<QueuedConsumptionValues, 'consumptionType'>) =>
    checkIfIsMoneyGatheredConsumptionType({ iConsumptionType: consumptionType });
  const amount = rules.amount(defaultValues.consumptionRevenueCostAndCurrency);

  const form = useBottleForm<QueuedConsumptionValues>({
    defaultValues,
    schema: z
      .object({
        consumptionType: z.custom<ConsumptionTypeKey>(),
        consumptionDate: rules.consumptionDate,
        consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION, defaultValues.consumptionNote),
        consumptionRevenueCostAndCurrency: z.custom<CostAndCurrency>(),
      })
      .superRefine((values, { addIssue }) => {
        // Other reasons hide the amount, and a hidden error would block the form.
        const { error } = amount.safeParse(isSale(values) ? values.consumptionRevenueCostAndCurrency : undefined);
        for (const { message } of error?.issues ?? []) {
          addIssue({ code: 'custom', path: ['consumptionRevenueCostAndCurrency'], message });
        }
      }),
  });
  const consumptionType = useWatch({ control: form.control, name: 'consumptionType' });
  return {
    form,
    hasRevenue: isSingle && isSale({ consumptionType }),
    hasNote: isSingle && checkIfIsConsumptionNoteConsumptionType({ iConsumptionType: consumptionType }),
  };
}
