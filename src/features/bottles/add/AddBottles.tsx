import { useRef, useState } from 'react';
import { useIntl } from 'react-intl';

import { trackAddBottles } from '@/analytics/attributionEvents';
import { BottleSizeKey, BottleState } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { useConfirmationModal, withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { useSending } from '@/design-system/forms/useSending';
import { newDateWithoutTime } from '@/localisation/dates';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { integer, type ParamRule } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { addQueueItem } from '@/store/actionQueue/actionQueueSlice';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getAddBottlesPayload } from '@/store/collection/model/bottleForms/buyingPayloads';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { addBottleThunk } from '@/store/collection/bottleThunks';
import { useBottlesMyCellar } from '@/store/collection/useBottlesMyCellar';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { selectUserDefaultLocation, selectUserDefaultStoreName } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

import { AddBottlesForm } from './AddBottlesForm';

const messages = defineMessages({
  added: {
    defaultMessage: 'You added {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'N3k0nUw4',
  },
  manyTitle: { defaultMessage: 'Add {quantity} Bottles?', id: 'E4OQxhBb' },
  manyDescription: {
    defaultMessage: 'Are you sure you would like to add this many bottle records to your cellar?',
    id: 'J3P4PNXH',
  },
});

/** Four cases; more may be a typo. */
const MAX_WITHOUT_CONFIRMATION = 48;

function useDefaultValues(): BottleFormValues {
  const location = useAppSelector(selectUserDefaultLocation);
  const storeName = useAppSelector(selectUserDefaultStoreName);
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const [purchaseDate] = useState(newDateWithoutTime);
  return {
    quantity: 1,
    bottleSize: BottleSizeKey['750ml'],
    status: BottleState.IN_MY_CELLAR,
    location,
    bin: '',
    storeName,
    bottleCostAndCurrency: { cost: '', currency },
    bottleNote: '',
    purchaseNote: '',
    purchaseDate,
    deliveryDate: undefined,
  };
}

type AddBottlesScreenProps = {
  wineId: number;
  /** Opened from the search for bottles to add, to which the form returns. */
  isFromSearch: boolean;
};

function AddBottlesScreen({ wineId, isFromSearch }: AddBottlesScreenProps) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { openModal, closeModal } = useConfirmationModal();
  const { sendOutcome } = useSnackbar();
  const { getUpdateFn } = useBottlesMyCellar({ wineId });
  const refresh = getUpdateFn();
  const defaultValues = useDefaultValues();
  const draft = useSavedDraft<Partial<BottleFormValues>>('newBottles', wineId);
  // Idempotency key of these bottles in the store and the queue: a retry doesn't create them twice.
  const formId = draft.textId;
  const saving = useRef<Promise<void>>(undefined);

  const openSearch = () => openRoute(ROUTES.ADD_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo');
  const leave = () => (isFromSearch ? openSearch() : goBack());
  const { status, send } = useSending<Bottle[]>({ draft, leave });

  const addBottles = (values: BottleFormValues) => {
    draft.keepId();
    return send({
      request: () => dispatch(addBottleThunk({ id: formId, wineId, payload: getAddBottlesPayload(values) })).unwrap(),
      onSent(added) {
        trackAddBottles();
        // May be those of an earlier attempt whose response was lost, or none if they couldn't be determined.
        const bottles = added.length || Number(values.quantity);
        sendOutcome({ type: 'info', position: 'top', message: formatMessage(messages.added, { bottles }) });
        void refresh();
      },
    }).finally(() => {
      saving.current = undefined;
    });
  };

  /** Ignores a second call while the first one runs. */
  const save = (values: BottleFormValues) => (saving.current ??= addBottles(values));

  const submit = (values: BottleFormValues) => {
    if (saving.current || Number(values.quantity) <= MAX_WITHOUT_CONFIRMATION) return save(values);
    openModal({
      title: formatMessage(messages.manyTitle, { quantity: String(values.quantity) }),
      description: formatMessage(messages.manyDescription),
      confirmLabel: formatMessage(formMessages.continue),
      cancelLabel: formatMessage(formMessages.cancel),
      onConfirm: () => save(values),
      onCancel: closeModal,
    });
  };

  const addToQueue = (values: BottleFormValues) => {
    if (saving.current) return;
    const quantity = Number(values.quantity) || 1;
    dispatch(addQueueItem({ ...values, quantity, iWine: wineId, queueItemId: formId, flow: 'addBottles' }));
    draft.discard();
    openSearch();
  };

  return (
    <AddBottlesForm
      defaultValues={defaultValues}
      handleClose={leave}
      draft={draft}
      status={status}
      onAddToQueue={addToQueue}
      onSubmit={submit}
      wineId={wineId}
    />
  );
}

/** Ignores any other route: a link could name any, even one to another site. */
const nextRoute: ParamRule<boolean> = {
  read: (route) => route === ROUTES.ADD_BOTTLES_ACTION_SEARCH,
  message: 'must be named once',
  fallback: false,
};

export const AddBottles = withConfirmationModal(
  withRouteParams({ wineId: integer, nextRoute }, ({ wineId, nextRoute: isFromSearch }) => (
    // Resets the form for another wine.
    <AddBottlesScreen key={wineId} isFromSearch={isFromSearch} wineId={wineId} />
  )),
);
