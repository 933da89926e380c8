import { omit } from 'es-toolkit/object/omit';
import { useState } from 'react';
import { useIntl } from 'react-intl';

import { BottleState, ConsumptionTypeKey } from '@/constants/bottles';
import { newDateWithoutTime } from '@/localisation/dates';
import { selectConsumeQueueItemsByBottleIds } from '@/store/actionQueue/actionQueueSlice';
import { checkIfIsNotMyBottleConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import { useCellarAndPendingBottles } from '@/store/collection/useCellarAndPendingBottles';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useFormDraft } from '@/widgets/bottles/form/useFormDraft';

import { useSelectableBottles } from '../useSelectableBottles';
import { useDefaultSelection } from './useDefaultSelection';
import { useConsumptionSchema, type ConsumptionFormValues } from './useConsumptionSchema';

const messages = defineMessages({
  noReason: { defaultMessage: 'A consumption reason is required to continue.', id: 'Y5dO+QIH' },
  noBottles: { defaultMessage: 'A bottle selection is require to continue.', id: '0M6MmAc+' },
});

/** Fields of a queue item that the form doesn't have, and its bottles, which may be gone by now. */
const OMITTED_FIELDS = ['queueItemId', 'flow', 'iWine', 'iBottles', 'bottles'] as const;

type BottlesToConsume = {
  wineId: number;
  iBottles: number[];
  /** Takes precedence over `iBottles`. */
  iBottleFromScannedBarcode?: number;
};

function useInitialSelection({ wineId, iBottles, iBottleFromScannedBarcode }: BottlesToConsume): number[] {
  const preselected = iBottleFromScannedBarcode ? [iBottleFromScannedBarcode] : iBottles;
  const selectable = useSelectableBottles(preselected, BottleState.IN_MY_CELLAR, BottleState.PENDING);
  const likely = useDefaultSelection(wineId);
  // Doesn't silently fall back to another bottle if the given ones are consumed by now.
  return preselected.length ? selectable.ids : likely;
}

export function useConsumeForm(opened: BottlesToConsume, isStreamlined: boolean) {
  const { formatMessage } = useIntl();
  const { bottles } = useCellarAndPendingBottles({ iWine: opened.wineId });
  const iBottles = useInitialSelection(opened);
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const [queued] = useAppSelector((state) => selectConsumeQueueItemsByBottleIds(state, opened.iBottles));
  // Fixed when the screen opens: bottles that load later don't change what the member sees.
  const [defaultValues] = useState<ConsumptionFormValues>(() => ({
    iBottles,
    consumptionType: bottles.length ? ConsumptionTypeKey.DRANK_FROM_CELLAR : ConsumptionTypeKey.RESTAURANT_PURCHASE,
    consumptionDate: newDateWithoutTime(),
    bottleCostAndCurrency: { cost: '', currency },
    consumptionRevenueCostAndCurrency: { cost: '', currency },
    purchaseNote: '',
    consumptionNote: '',
    // The form replaces the whole queue item, so it starts with that item's values.
    ...(isStreamlined && queued && omit(queued, OMITTED_FIELDS)),
  }));
  const isNotMine = ({ consumptionType }: Pick<ConsumptionFormValues, 'consumptionType'>) =>
    checkIfIsNotMyBottleConsumptionType({ iConsumptionType: consumptionType });
  const schema = useConsumptionSchema(defaultValues)
    .refine((values) => isNotMine(values) || values.iBottles.length > 0, {
      path: ['iBottles'],
      message: formatMessage(messages.noBottles),
    })
    // For bottles that loaded after the form: the default reason isn't offered for them, so the field is empty.
    .refine((values) => !(isStreamlined && bottles.length && isNotMine(values)), {
      path: ['consumptionType'],
      message: formatMessage(messages.noReason),
    });
  const form = useBottleForm<ConsumptionFormValues>({ defaultValues, schema });

  const draft = useSavedDraft<Partial<ConsumptionFormValues>>(
    'consumption',
    [opened.wineId, ...defaultValues.iBottles].join(' '),
    // One of its bottles is gone by now, perhaps because it was sent.
    ({ iBottles: chosen = [] }) => chosen.some((id) => !bottles.some(({ iBottle }) => iBottle === id)),
  );
  useFormDraft({ form, draft, restored: draft.restored });
  return { form, draft };
}
