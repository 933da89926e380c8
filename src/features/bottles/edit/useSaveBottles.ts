import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { BottleState, isConsumedBottle } from '@/constants/bottles';
import { useSending } from '@/design-system/forms/useSending';
import { selectBottlesByIds } from '@/store/collection/bottlesSlice';
import {
  editConsumedBottlesThunk,
  fetchMyBottlesByWineThunk,
  updateBottlesThunk,
} from '@/store/collection/bottleThunks';
import { refetchBottlesOfWineThunk } from '@/store/collection/cellarThunks';
import { findConsumed } from '@/store/collection/findConsumed';
import {
  getEditConsumedBottlesPayload,
  getInCellarPendingPayload,
} from '@/store/collection/model/bottleForms/editingPayloads';
import { type ChangedFields, isChanged } from '@/store/collection/model/bottleForms/fieldChecker';
import type { DraftToSend } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { messages } from '@/widgets/bottles/form/messages';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { useUndrinkBottles } from '@/widgets/bottles/useUndrinkBottles';

import type { EditBottlesValues } from './getDefaultValues';

const { CONSUMED, IN_MY_CELLAR, PENDING } = BottleState;

const PURCHASE_FIELDS = {
  bottleCost: 'bottleCostAndCurrency',
  bottleCostCurrency: 'bottleCostAndCurrency',
  deliveryDate: 'deliveryDate',
  purchaseDate: 'purchaseDate',
  purchaseNote: 'purchaseNote',
  storeName: 'storeName',
} as const;

/** The fields that show the service's errors, by state and parameter. Omits those that the state hides. */
const ERROR_FIELDS = {
  [CONSUMED]: {
    ...PURCHASE_FIELDS,
    consumptionDate: 'consumptionDate',
    consumptionNote: 'consumptionNote',
    consumptionType: 'consumptionType',
  },
  [IN_MY_CELLAR]: { ...PURCHASE_FIELDS, bin: 'bin', bottleNote: 'bottleNote', location: 'location' },
  [PENDING]: { ...PURCHASE_FIELDS, bottleNote: 'bottleNote' },
} as const;

type BottlesToSave = {
  wineId: number;
  form: UseFormReturn<EditBottlesValues>;
  /** As currently chosen in the form. */
  status: BottleState;
  /** State of the bottles when the form started. */
  bottleState: BottleState;
  draft: DraftToSend;
  onSuccess: (bottleIds: readonly number[]) => void;
};

/** `save` sends one change, or two if consumed bottles have to be restored first. */
export function useSaveBottles({ wineId, form, status, bottleState, draft, onSuccess }: BottlesToSave) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const { sendSaveError, sendOutcome } = useSnackbar();
  const { undrinkBottles } = useUndrinkBottles();
  const { status: sending, send } = useSending<readonly number[]>({ draft, leave: onSuccess });
  /** Whether an earlier attempt has returned the bottles to the cellar, without their consumption details. */
  const areUndrunk = useRef(false);

  const showServiceErrors = useShowServiceErrors<EditBottlesValues>({
    form,
    fields: ERROR_FIELDS[status],
    // Bottles in any state can be changed to consumed.
    states: status === CONSUMED ? undefined : [IN_MY_CELLAR, PENDING],
  });

  /** Skips bottles that are already restored, as after a rejected update: the service would reject them. */
  const undrinkConsumed = async (bottleIds: number[]) => {
    const consumed = selectBottlesByIds(store.getState(), bottleIds).filter(isConsumedBottle);
    if (consumed.length) {
      await undrinkBottles(
        wineId,
        consumed.map(({ iBottle }) => iBottle),
      );
    }
    areUndrunk.current = true;
  };

  /** Throws unless all bottles are still consumed. Those that were restored elsewhere are removed from the form. */
  const checkConsumed = async (bottleIds: number[]) => {
    const consumed = await dispatch(findConsumed({ wineId, bottleIds }));
    if (consumed.length === bottleIds.length) return;
    form.setValue(
      'iBottles',
      consumed.map(({ iBottle }) => iBottle),
    );
    throw new Error('Some bottles are no longer consumed');
  };

  const update = (values: EditBottlesValues, changed: ChangedFields<EditBottlesValues>) => {
    const edited = { ...values, inventory: values.iBottles };
    const bottles = selectBottlesByIds(store.getState(), values.iBottles);
    return values.status === CONSUMED
      ? dispatch(
          editConsumedBottlesThunk({
            wineId,
            bottlesPayload: getEditConsumedBottlesPayload(edited, changed, bottles),
          }),
        ).unwrap()
      : dispatch(updateBottlesThunk(getInCellarPendingPayload(edited, changed, bottles))).unwrap();
  };

  const save = (values: EditBottlesValues) => {
    const changed = {
      ...form.formState.dirtyFields,
      ...(areUndrunk.current && { consumptionNote: true }),
    };
    let isRestoring = false;
    return send({
      async request() {
        if (bottleState === CONSUMED && values.status !== CONSUMED) {
          isRestoring = true;
          await undrinkConsumed(values.iBottles);
          isRestoring = false;
        } else if (bottleState === CONSUMED && !areUndrunk.current) await checkConsumed(values.iBottles);
        await update(values, changed);
        return values.iBottles;
      },
      onSent({ length: bottles }) {
        areUndrunk.current = false;
        // Clears the dirty fields: the same form can be reopened after the bottles have changed elsewhere.
        form.reset(values, { keepDirtyValues: false });
        void dispatch(fetchWineByIdThunk(wineId));
        // The service computes values and converted prices, and moves bottles that differ to a purchase of their own.
        if (
          isChanged(changed.bottleSize) ||
          Object.values(PURCHASE_FIELDS).some((field) => isChanged(changed[field]))
        ) {
          void dispatch(refetchBottlesOfWineThunk(wineId));
          void dispatch(fetchMyBottlesByWineThunk(wineId));
        }
        sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.updateSuccess, { bottles }) });
      },
      onFailed(error) {
        // Refreshes bottles that were changed elsewhere: they would be rejected every time.
        void dispatch(fetchMyBottlesByWineThunk(wineId));
        if (isRestoring) sendSaveError(messages.restoreError);
        else showServiceErrors(error);
      },
    });
  };

  return { save, sending };
}
