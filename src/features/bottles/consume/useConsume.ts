import { useRef, useState } from 'react';
import type { UseFormReturn } from 'react-hook-form';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { mayBeSaved } from '@/api/client/trackOutcome';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { useSending } from '@/design-system/forms/useSending';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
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
import { useCellarAndPendingBottles } from '@/store/collection/useCellarAndPendingBottles';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { snackbarMessages, useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';

import type { ConsumptionFormValues } from './useConsumptionSchema';
import { useSubmitConsumeBottles } from './useSubmitConsumeBottles';

type Consumption = {
  wineId: number;
  /** The ones that the form was opened for. */
  iBottles: number[];
  isStreamlined: boolean;
  form: UseFormReturn<ConsumptionFormValues>;
  draft: DraftToSend;
};

type Consumed = { bottleIds: number[]; isTasted: boolean };

export function useConsume({ wineId, iBottles, isStreamlined, form, draft }: Consumption) {
  const dispatch = useAppDispatch();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { sendSaveError } = useSnackbar();
  const { bottles } = useCellarAndPendingBottles({ iWine: wineId });
  // Consumed bottles are no longer offered, but the form shows them until the screen closes.
  const [submitted, setSubmitted] = useState<CellarBottle[]>();
  const formId = draft.textId;
  const { onConsumeMyBottle, onConsumeNotMyBottle, showServiceErrors } = useSubmitConsumeBottles({
    wineId,
    formId,
    form,
  });
  const saving = useRef<Promise<void>>(undefined);

  const report = (event: string, entity: string, label: string) =>
    track(event, { screen_name: screenName, action: ACTIONS.PRESS, entity, category: CATEGORIES.CONSUME, label });

  const returnToSearch = () => openRoute(ROUTES.CONSUME_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo');
  const leave = () => (isStreamlined ? returnToSearch() : goBack());

  const { status, send } = useSending<Consumed>({
    draft,
    leave({ bottleIds, isTasted }) {
      leave();
      if (!isTasted) return;
      const params = { wineId: String(wineId), iBottles: bottleIds.join(',') };
      openRoute(ROUTES.WHAT_DID_YOU_THINK_SHEET, params);
    },
  });

  const submit = async (values: ConsumptionFormValues): Promise<Consumed> => {
    const reason = { iConsumptionType: values.consumptionType };
    const isTasted = checkIfTastedConsumptionType(reason);
    if (!checkIfIsNotMyBottleConsumptionType(reason)) {
      await onConsumeMyBottle(values, submitted ?? bottles);
      return { bottleIds: values.iBottles, isTasted };
    }
    const bottle = await onConsumeNotMyBottle(values);
    return { bottleIds: bottle ? [bottle.iBottle] : values.iBottles, isTasted };
  };

  const consume = (values: ConsumptionFormValues) => {
    report(EVENTS.PRESS_PRIMARY_ACTION, ENTITY.PRIMARY_ACTION, 'Consume');
    setSubmitted((earlier) => earlier ?? bottles);
    draft.keepId();
    return send({
      request: () => submit(values),
      onFailed(error) {
        setSubmitted(undefined);
        showServiceErrors(error);
      },
    }).finally(() => {
      saving.current = undefined;
    });
  };

  const addToQueue = (values: ConsumptionFormValues) => {
    if (saving.current) return;
    const [item] = selectConsumeQueueItemsByBottleIds(store.getState(), iBottles);
    const selected = bottles.filter(({ iBottle }) => values.iBottles.includes(iBottle));
    const isStale = selected.length < values.iBottles.length;
    if (isStale || (item && mayBeSaved(item.queueItemId))) return sendSaveError(snackbarMessages.checkFirst);
    report(EVENTS.PRESS_SECONDARY_ACTION, ENTITY.SECONDARY_ACTION, 'Add to Queue...');
    const queued = { ...values, bottles: selected };
    if (item) dispatch(updateQueueItem({ ...item, ...queued }));
    else dispatch(addQueueItem({ ...queued, iWine: wineId, queueItemId: formId, flow: 'consumeBottles' }));
    draft.discard();
    returnToSearch();
  };

  return {
    bottles: submitted ?? bottles,
    status,
    /** Ignores a second call while the first one runs. */
    consume: (values: ConsumptionFormValues) => (saving.current ??= consume(values)),
    addToQueue,
    leave,
  };
}
