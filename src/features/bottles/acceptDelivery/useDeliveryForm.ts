import { useIntl } from 'react-intl';
import { z } from 'zod';

import { NOTE_LENGTHS } from '@/constants/notes';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import { convertDateToStringWithoutTime } from '@/localisation/dates';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { selectUserDefaultLocation } from '@/store/members/usersSlice';
import { store, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { getDateFormValue } from '@/widgets/bottles/form/getDateFormValue';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';
import { validateDateIsAfterOrEqual } from '@/widgets/bottles/form/validators';

import { getMaxDateFromArray, getSelectedNote } from './deliveryDefaults';

const messages = defineMessages({
  noBottles: { defaultMessage: 'Please select at least one bottle', id: 'bZ9wa0UJ' },
  tooEarlyForOne: {
    defaultMessage: 'Delivery cannot be before the purchase date of the selected bottle: {date}',
    id: 'E3GxcEGh',
  },
  tooEarlyForSeveral: {
    defaultMessage: 'Delivery date cannot be before the newest purchase date of the selected bottles: {date}',
    id: 'uN4nKbS2',
  },
});

export type DeliveryFormValues = Pick<BottleFormValues, 'location' | 'bin' | 'deliveryDate'> & {
  iBottles: number[];
  /** `undefined` until the member changes it: the field shows the bottles' own note. */
  bottleNote: string | undefined;
};

export type OpenedBottles = { ids: number[]; bottles: readonly CellarBottle[] };

export function useDeliveryForm({ ids, bottles }: OpenedBottles) {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const rules = useBottleRules();
  const location = useAppSelector(selectUserDefaultLocation);
  const [earliestDelivery] = bottles.flatMap(({ deliveryDate }) => deliveryDate || []).sort();

  const checkDate = (
    { iBottles, deliveryDate: date }: Pick<DeliveryFormValues, 'iBottles' | 'deliveryDate'>,
    { addIssue }: z.RefinementCtx,
  ) => {
    // The member may have selected other bottles than those that the form was opened for.
    const selected = selectCellarBottlesByIds(store.getState(), iBottles);
    const minDate = getMaxDateFromArray(selected.map((bottle) => bottle.purchaseDate));
    if (!minDate || validateDateIsAfterOrEqual({ date, minDate }) !== false) return;
    const message = formatMessage(iBottles.length > 1 ? messages.tooEarlyForSeveral : messages.tooEarlyForOne, {
      date: formatLocaleDate(convertDateToStringWithoutTime(minDate)),
    });
    addIssue({ code: 'custom', path: ['deliveryDate'], message });
  };

  return useBottleForm<DeliveryFormValues>({
    defaultValues: {
      iBottles: ids,
      location,
      bin: '',
      deliveryDate: getDateFormValue(earliestDelivery),
      bottleNote: undefined,
    },
    schema: z
      .object({
        iBottles: z.array(z.number()).min(1, formatMessage(messages.noBottles)),
        deliveryDate: rules.date,
        bottleNote: rules.note(NOTE_LENGTHS.BOTTLE, getSelectedNote(ids, bottles)),
      })
      .superRefine(checkDate),
  });
}
