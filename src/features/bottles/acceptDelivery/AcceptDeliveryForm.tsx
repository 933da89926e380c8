import { useEffect, useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { testAcceptDeliveryScreen } from '@/constants/testIds';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { useSending } from '@/design-system/forms/useSending';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { updateBottlesThunk } from '@/store/collection/bottleThunks';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import { getAcceptDeliveryPayload } from '@/store/collection/model/bottleForms/placingPayloads';
import {
  getPendingBottlesPrimaryDescription,
  getPendingBottlesSecondaryDescription,
} from '@/store/collection/model/bottles/describePendingBottles';
import { selectUserDefaultLocation } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';
import { useWine } from '@/widgets/wine/useWine';

import { useSelectableBottles } from '../useSelectableBottles';
import { getSelectedNote } from './deliveryDefaults';
import { DeliveryFields } from './DeliveryFields';
import { useDeliveryForm, type DeliveryFormValues, type OpenedBottles } from './useDeliveryForm';

const messages = defineMessages({
  accept: { defaultMessage: 'Accept', id: 'sjzLbXqR' },
  accepted: {
    defaultMessage: 'You accepted delivery of {count, plural, =1 {1 bottle} other {# bottles}}.',
    id: 'KLDN4sRl',
  },
});

const PENDING = [BottleState.PENDING];

/** The fields that show the service's errors, by parameter. All of them are always visible. */
const ERROR_FIELDS = {
  inventory: 'location',
  location: 'location',
  bin: 'bin',
  deliveryDate: 'deliveryDate',
  bottleNote: 'bottleNote',
} as const;

type AcceptDeliveryFormProps = { bottleIds: number[]; wineId: number };

export function AcceptDeliveryForm({ bottleIds, wineId }: AcceptDeliveryFormProps) {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { sendOutcome } = useSnackbar();
  const { card } = useWine({ iWine: wineId });
  const defaultLocation = useAppSelector(selectUserDefaultLocation);
  const selectable = useSelectableBottles(bottleIds, BottleState.PENDING);
  // Accepted bottles are no longer pending, but stay visible until the screen closes.
  const [accepted, setAccepted] = useState<OpenedBottles>();
  const opened = accepted ?? selectable;

  const form = useDeliveryForm(opened);
  const { control, formState, handleSubmit, satisfiesRules } = form;
  useShowValidationErrors(form);
  const iBottles = useWatch({ control, name: 'iBottles' });
  const selected = useAppSelector((state) => selectCellarBottlesByIds(state, iBottles));
  const ownNote = getSelectedNote(iBottles, selected);
  const showServiceErrors = useShowServiceErrors<DeliveryFormValues>({
    form,
    fields: ERROR_FIELDS,
    states: PENDING,
    hasRootError: true,
  });

  const { status, send } = useSending({ leave: goBack });

  const { ids: pending } = useSelectableBottles(iBottles, BottleState.PENDING);
  useEffect(() => {
    // An earlier form, left while it was being sent, has accepted the others: they would be moved from their place.
    if (status === 'idle' && pending.length < iBottles.length) form.setValue('iBottles', pending);
  });

  const accept = ({ bottleNote = ownNote, ...values }: DeliveryFormValues) => {
    setAccepted(opened);
    const payload = getAcceptDeliveryPayload({ ...values, bottleNote });
    return send({
      request: () => dispatch(updateBottlesThunk(payload)).unwrap(),
      onSent() {
        const count = payload.inventory.length;
        sendOutcome({ type: 'success', position: 'bottom', message: formatMessage(messages.accepted, { count }) });
        // The wine's record contains the number of the member's bottles.
        void dispatch(fetchWineByIdThunk(wineId));
      },
      onFailed(error) {
        setAccepted(undefined);
        showServiceErrors(error);
      },
    });
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.accept)}
      disabled={!satisfiesRules}
      onSubmit={() => void handleSubmit(accept)()}
      scrollViewContentStyle={formStyles.screenContainer}
      status={status}
      testID={testAcceptDeliveryScreen}
    >
      <View style={formStyles.formContainer}>
        <StreamlinedWineData
          {...card}
          // Omitted if the collection doesn't contain the bottles.
          primaryDescription={
            opened.bottles.length || !opened.ids.length
              ? getPendingBottlesPrimaryDescription(opened.bottles)
              : undefined
          }
          secondaryDescription={getPendingBottlesSecondaryDescription(
            opened.bottles,
            formatMessage,
            formatLocaleDate,
            defaultLocation || undefined,
          )}
          secondaryDescriptionIcon="CalendarBlank"
          style={formStyles.wineContext}
        />
        <ScreenSection isLast style={formStyles.section}>
          <DeliveryFields control={control} ownNote={ownNote} wineId={wineId} />
          {!!formState.errors.root && <ErrorText>{formState.errors.root.message}</ErrorText>}
        </ScreenSection>
      </View>
    </ScrollableStickyForm>
  );
}
