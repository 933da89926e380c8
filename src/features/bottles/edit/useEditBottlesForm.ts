import { omit } from 'es-toolkit/object/omit';
import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useIntl, type MessageDescriptor } from 'react-intl';
import { z } from 'zod';

import { BottleState } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { useConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { newDateWithoutTime } from '@/localisation/dates';
import { fetchBottleThunk } from '@/store/collection/bottleThunks';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectUserDefaultLocation } from '@/store/members/usersSlice';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { store, useAppDispatch } from '@/store/store';
import { messages } from '@/widgets/bottles/form/messages';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';
import { useFormDraft } from '@/widgets/bottles/form/useFormDraft';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';

import { getDefaultValues, type EditBottlesValues } from './getDefaultValues';
import { useSaveBottles } from './useSaveBottles';

const { CONSUMED, IN_MY_CELLAR, PENDING } = BottleState;

function startWith(bottles: readonly Bottle[]): EditBottlesValues {
  const state = store.getState();
  return getDefaultValues(bottles, {
    location: selectUserDefaultLocation(state),
    currency: selectDefaultCurrencyCode(state),
  });
}

/** Only a single bottle is refetched: several come from lists that have just been loaded. */
const getSingleId = ([first, ...others]: readonly Bottle[]) => (others.length ? undefined : first?.iBottle);

function useSchema(start: EditBottlesValues) {
  const rules = useBottleRules();
  return z
    .object({
      purchaseDate: rules.date,
      deliveryDate: rules.date,
      consumptionDate: rules.date,
      bottleCostAndCurrency: rules.amount(start.bottleCostAndCurrency),
      bottleNote: rules.note(NOTE_LENGTHS.BOTTLE, start.bottleNote),
      consumptionNote: rules.note(NOTE_LENGTHS.CONSUMPTION, start.consumptionNote),
      purchaseNote: rules.note(NOTE_LENGTHS.PURCHASE, start.purchaseNote),
    })
    .superRefine(rules.dates);
}

type BottlesToEdit = {
  wineId: number;
  bottles: readonly Bottle[];
  onSuccess: (bottleIds: readonly number[]) => void;
};

/** Form for one or more bottles of a wine. Its screen must be wrapped in `withConfirmationModal`. */
export function useEditBottlesForm({ wineId, bottles, onSuccess }: BottlesToEdit) {
  const dispatch = useAppDispatch();
  const [start, setStart] = useState(() => startWith(bottles));
  const [loadingId, setLoadingId] = useState(getSingleId(bottles));

  const form = useBottleForm<EditBottlesValues>({
    defaultValues: start,
    // The refetched bottle updates the fields that the member hasn't changed by then.
    values: start,
    resetOptions: { keepDirtyValues: true },
    schema: useSchema(start),
  });
  const { control, formState, handleSubmit, satisfiesRules, reset, setValue } = form;
  const { dirtyFields } = formState;
  const [status, left] = useWatch({ control, name: ['status', 'iBottles'] });
  // If all were changed elsewhere, the form still shows them, and keeps what the member has typed.
  const iBottles = left.length ? left : start.iBottles;

  useEffect(() => {
    if (loadingId === undefined) return;
    void dispatch(fetchBottleThunk(loadingId)).then(({ payload }) => {
      const bottle = payload as Bottle | undefined;
      if (bottle?.iBottle === loadingId) setStart(startWith([bottle]));
      setLoadingId(undefined);
    });
  }, [dispatch, loadingId]);

  const draft = useSavedDraft<Partial<EditBottlesValues>>(
    'editedBottles',
    bottles.map(({ iBottle }) => iBottle).join(),
  );
  // Omits the draft's `iBottles`, which may lack bottles that had changed elsewhere: the form starts with all of them.
  const [restored] = useState(() => draft.restored && omit(draft.restored, ['iBottles']));
  useFormDraft({ form, draft, restored, minorField: 'status' });
  // After `useFormDraft`: otherwise it validates the values that the draft replaces.
  useShowValidationErrors(form);

  const updateFormValuesToBottleData = (current: readonly Bottle[]) => {
    const values = startWith(current);
    reset(values);
    setStart(values);
    setLoadingId(getSingleId(current));
  };

  const { save, sending } = useSaveBottles({ wineId, form, status, bottleState: start.status, draft, onSuccess });
  const onBottleStatusChange = useStatusChange({
    bottles: iBottles.length,
    setStatus: (next) => {
      if (next === CONSUMED) setValue('consumptionDate', newDateWithoutTime());
      setValue('status', next, { shouldDirty: true });
    },
  });

  return {
    form,
    discard: draft.discard,
    status,
    iBottles,
    isLoading: loadingId !== undefined,
    /** Status of the request. */
    sending,
    satisfiesRules: satisfiesRules && left.length > 0,
    /** A changed status alone doesn't count, because it is quickly chosen again. */
    isChanged: Object.keys(dirtyFields).some((field) => field !== 'status'),
    onBottleStatusChange,
    updateFormValuesToBottleData,
    submit: () => void handleSubmit(save)(),
  };
}

export type EditBottlesForm = ReturnType<typeof useEditBottlesForm>;

type StatusChange = { bottles: number; setStatus: (status: BottleState) => void };

/** Asks for confirmation if the bottles would lose their location or their consumption details. */
function useStatusChange({ bottles, setStatus }: StatusChange) {
  const { formatMessage } = useIntl();
  const { openModal, closeModal } = useConfirmationModal();
  const { openConfirmUndrinkModal } = useUndrinkBottles();

  return (current: BottleState, next: BottleState) => {
    const confirm = () => {
      setStatus(next);
      closeModal();
    };
    const confirmMoveToPending = (description: MessageDescriptor) =>
      openModal({
        title: formatMessage(messages.confirmPendingTitle),
        description: formatMessage(description, { bottles }),
        confirmLabel: formatMessage(messages.continue),
        cancelLabel: formatMessage(messages.cancel),
        onConfirm: confirm,
        onCancel: closeModal,
      });

    if (current === CONSUMED && next === IN_MY_CELLAR) openConfirmUndrinkModal(bottles, confirm);
    else if (current === CONSUMED && next === PENDING)
      confirmMoveToPending(messages.confirmPendingFromConsumedDescription);
    else if (current === IN_MY_CELLAR && next === PENDING)
      confirmMoveToPending(messages.confirmPendingFromInCellarDescription);
    else setStatus(next);
  };
}
