import { useWatch, type UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import {
  consumeBottleInCellarThunk,
  consumeBottleNotInCellarThunk,
  updateBottlesThunk,
} from '@/store/collection/bottleThunks';
import { fetchConsumedThunk } from '@/store/collection/cellarThunks';
import type { ConsumeBottlesFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import {
  getConsumeInCellarPayload,
  getConsumeNotInCellarPayload,
} from '@/store/collection/model/bottleForms/drinkingPayloads';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { batchRenders } from '@/store/batchRenders';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { whenIdle } from '@/utils/whenIdle';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { useOfferUndo } from '@/widgets/bottles/useOfferUndo';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';

import { getErrorFields } from './getErrorFields';
import type { ConsumptionFormValues } from './useConsumptionSchema';

const messages = defineMessages({
  consumed: {
    defaultMessage: 'You consumed {bottles, number} {bottles, plural, one {bottle} other {bottles}} from your cellar.',
    id: '3JyqacBw',
  },
  consumedElsewhere: { defaultMessage: 'You consumed one bottle.', id: 'DHPhyosS' },
});

const SELECTABLE_STATES = [BottleState.IN_MY_CELLAR, BottleState.PENDING];

type Submission = {
  wineId: number;
  /** Idempotency key of a bottle that was drunk elsewhere: a retry doesn't create it twice. */
  formId: string;
  form: UseFormReturn<ConsumptionFormValues>;
};

export function useSubmitConsumeBottles({ wineId, formId, form }: Submission) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const { sendOutcome } = useSnackbar();
  const offerUndo = useOfferUndo();
  const { undrinkBottles } = useUndrinkBottles();
  const reason = useWatch({ control: form.control, name: 'consumptionType' });
  const showServiceErrors = useShowServiceErrors<ConsumptionFormValues>({
    form,
    fields: { ...getErrorFields(reason), inventory: 'consumptionType' },
    states: SELECTABLE_STATES,
    hasRootError: true,
  });

  /** `bottles` are the wine's, as they were before the first attempt. */
  const onConsumeMyBottle = async (values: ConsumeBottlesFormValues, bottles: readonly CellarBottle[]) => {
    const { iBottles } = values;
    const payload = getConsumeInCellarPayload(values, currency);
    const pending = bottles.flatMap(({ bottleState, iBottle }) =>
      bottleState === BottleState.PENDING && iBottles.includes(iBottle) ? iBottle : [],
    );
    let areUndrunk = false;
    /** The service returns all bottles to the cellar. A retry continues where the last attempt failed. */
    const undo = async () => {
      if (!areUndrunk) await undrinkBottles(wineId, iBottles);
      areUndrunk = true;
      if (!pending.length) return;
      await dispatch(updateBottlesThunk({ inventory: pending, deliveryState: 'pending' })).unwrap();
      void dispatch(fetchWineByIdThunk(wineId));
    };
    await dispatch(batchRenders(consumeBottleInCellarThunk({ wineId, payload }))).unwrap();
    const message = formatMessage(messages.consumed, { bottles: iBottles.length });
    // Deferred, so that the next screen opens first: each of these re-renders the screens.
    whenIdle(() => {
      offerUndo({ type: 'success', position: 'top', message }, undo);
      void dispatch(fetchWineByIdThunk(wineId));
    });
  };

  const onConsumeNotMyBottle = async (values: ConsumeBottlesFormValues): Promise<Bottle | undefined> => {
    const payload = getConsumeNotInCellarPayload(values, currency);
    const bottle = await dispatch(consumeBottleNotInCellarThunk({ id: formId, wineId, payload })).unwrap();
    sendOutcome({ type: 'success', position: 'top', message: formatMessage(messages.consumedElsewhere) });
    void dispatch(fetchConsumedThunk());
    void dispatch(fetchWineByIdThunk(wineId));
    return bottle;
  };

  return { onConsumeMyBottle, onConsumeNotMyBottle, showServiceErrors };
}
