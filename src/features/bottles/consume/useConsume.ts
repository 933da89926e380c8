import { useRef, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { nextTurn } from '@/navigation/opening/nextTurn';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { generateUUID } from '@/platform/uuid';
import {
  addQueueItem,
  selectConsumeQueueItemsByBottleIds,
  updateQueueItem,
} from '@/store/actionQueue/actionQueueSlice';
import {
  checkIfIsNotMyBottleConsumptionType,
  checkIfTastedConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { mayBeMade } from '@/store/collection/newBottles';
import { useCellarAndPendingBottles } from '@/store/collection/useCellarAndPendingBottles';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { messages } from '@/widgets/bottles/form/messages';

import type { ConsumptionFormValues } from './useConsumptionSchema';
import { useSubmitConsumeBottles } from './useSubmitConsumeBottles';

type Consumption = {
  wineId: number;
  /** Those for which the form was opened. */
  iBottles: number[];
  isStreamlined: boolean;
  form: UseFormReturn<ConsumptionFormValues>;
};

/** Consumes what the form says at once or puts it into the queue, and goes on from there. */
export function useConsume({ wineId, iBottles, isStreamlined, form }: Consumption) {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const runOnceInFront = useOnceInFront();
  const { sendFailure } = useSnackbar();
  const { bottles } = useCellarAndPendingBottles({ iWine: wineId });
  // Once consumed they are offered no more; the form shows them until the screen has closed.
  const [submitted, setSubmitted] = useState<CellarBottle[]>();
  const [formId] = useState(generateUUID);
  const { onConsumeMyBottle, onConsumeNotMyBottle } = useSubmitConsumeBottles({ wineId, formId, form });
  const saving = useRef<Promise<void>>(undefined);
  const [isHeld, setIsHeld] = useState(false);

  const report = (event: string, entity: string, label: string) =>
    track(event, { screen_name: screenName, action: ACTIONS.PRESS, entity, category: CATEGORIES.CONSUME, label });

  const returnToSearch = () => openRoute(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo');
  const leave = () => (isStreamlined ? returnToSearch() : goBack());

  /** Gives the ids of the consumed bottles. */
  const submit = async (values: ConsumptionFormValues) => {
    if (!checkIfIsNotMyBottleConsumptionType({ iConsumptionType: values.consumptionType })) {
      await onConsumeMyBottle(values);
      return values.iBottles;
    }
    const bottle = await onConsumeNotMyBottle(values);
    return bottle ? [bottle.iBottle] : values.iBottles;
  };

  const consume = async (values: ConsumptionFormValues) => {
    report(EVENTS.PRESS_PRIMARY_ACTION, ENTITY.PRIMARY_ACTION, 'Consume');
    setSubmitted(bottles);
    try {
      const consumed = await submit(values);
      runOnceInFront(() => {
        leave();
        if (!checkIfTastedConsumptionType({ iConsumptionType: values.consumptionType })) return;
        const params = { wineId: String(wineId), iBottles: consumed.join(',') };
        nextTurn(() => openRoute(ROUTES.WHAT_DID_YOU_THINK_SHEET, params));
      });
    } catch {
      // The form shows why.
      saving.current = undefined;
      setSubmitted(undefined);
      const isUnclear = mayBeMade(formId);
      setIsHeld(isUnclear);
      if (isUnclear) sendFailure(messages.mayBeSaved);
    }
  };

  const addToQueue = (values: ConsumptionFormValues) => {
    if (saving.current) return;
    report(EVENTS.PRESS_SECONDARY_ACTION, ENTITY.SECONDARY_ACTION, 'Add to Queue...');
    const queued = { ...values, bottles: bottles.filter(({ iBottle }) => values.iBottles.includes(iBottle)) };
    const [item] = selectConsumeQueueItemsByBottleIds(store.getState(), iBottles);
    if (item) dispatch(updateQueueItem({ ...item, ...queued }));
    else dispatch(addQueueItem({ ...queued, iWine: wineId, queueItemId: formId, flow: 'consumeBottles' }));
    returnToSearch();
  };

  return {
    bottles: submitted ?? bottles,
    isBusy: !!submitted,
    /** A bottle that was drunk elsewhere may be recorded already: the form can be sent again, but no longer changed. */
    isHeld,
    /** Once for a form, but for failures. */
    consume: (values: ConsumptionFormValues) => (saving.current ??= consume(values)),
    addToQueue,
    leave,
  };
}
