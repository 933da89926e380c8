import { useState } from 'react';
import { useController, useWatch, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { z } from 'zod';

import { BottleState } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { testAcceptDeliveryScreen, testBottleNoteInput, testDeliveryDateInputId } from '@/constants/testIds';
import { useLocaleDates } from '@/design-system/dates/useLocaleDates';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { convertDateToStringWithoutTime } from '@/localisation/dates';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOnceInFront } from '@/navigation/currentRoute/useOnceInFront';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { updateBottlesThunk } from '@/store/collection/bottleThunks';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import type { BottleFormValues, FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getAcceptDeliveryPayload } from '@/store/collection/model/bottleForms/placingPayloads';
import {
  getPendingBottlesPrimaryDescription,
  getPendingBottlesSecondaryDescription,
} from '@/store/collection/model/bottles/describePendingBottles';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { selectUserDefaultLocation } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleSelectionInput } from '@/widgets/bottles/fields/BottleSelectionInput';
import { getDateFormValue } from '@/widgets/bottles/form/getDateFormValue';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { linkedFields, useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useBottleRules } from '@/widgets/bottles/form/useBottleRules';
import { useShowRefusal } from '@/widgets/bottles/form/useShowRefusal';
import { validateDateIsAfterOrEqual } from '@/widgets/bottles/form/validators';
import { getWineCardFields } from '@/widgets/wine/cards/getWineCardFields';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';
import { useWine } from '@/widgets/wine/useWine';

import { useOfferedBottles } from '../useOfferedBottles';
import { getMaxDateFromArray, getSelectedNote } from './deliveryDefaults';

const messages = defineMessages({
  accept: { defaultMessage: 'Accept', id: 'sjzLbXqR' },
  accepted: {
    defaultMessage: 'You accepted delivery of {count, plural, =1 {1 bottle} other {# bottles}}.',
    id: 'KLDN4sRl',
  },
  noBottles: { defaultMessage: 'Please select at least one bottle', id: 'bZ9wa0UJ' },
  tooEarlyForOne: {
    defaultMessage: 'Delivery cannot be before the purchase date of the selected bottle: {date}',
    id: 'E3GxcEGh',
  },
  tooEarlyForSeveral: {
    defaultMessage: 'Delivery date cannot be before the newest purchase date of the selected bottles: {date}',
    id: 'uN4nKbS2',
  },
  notePlaceholder: { defaultMessage: "Signed by winemaker, Coravin'd, or any unique bottle details", id: '9/LbH9Xx' },
});

const PENDING = [BottleState.PENDING];
const NOTE_HEIGHT = 80;

/** All of them are in sight. */
const REFUSED_FIELDS = {
  inventory: 'location',
  location: 'location',
  bin: 'bin',
  deliveryDate: 'deliveryDate',
  bottleNote: 'bottleNote',
} as const;

type DeliveryFormValues = Pick<BottleFormValues, 'location' | 'bin' | 'deliveryDate'> & {
  iBottles: number[];
  /** Until the member changes it, the bottles' own note shows. */
  bottleNote: string | undefined;
};

type OpenedBottles = { ids: number[]; bottles: readonly CellarBottle[] };

function useDeliveryForm({ ids, bottles }: OpenedBottles) {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const rules = useBottleRules();
  const location = useAppSelector(selectUserDefaultLocation);
  const [earliestDelivery] = bottles.flatMap(({ deliveryDate }) => deliveryDate || []).sort();

  const purchaseDate = getMaxDateFromArray(bottles.map((bottle) => bottle.purchaseDate));
  const tooEarly = formatMessage(ids.length > 1 ? messages.tooEarlyForSeveral : messages.tooEarlyForOne, {
    date: purchaseDate && formatLocaleDate(convertDateToStringWithoutTime(purchaseDate)),
  });

  return useBottleForm<DeliveryFormValues>({
    defaultValues: {
      iBottles: ids,
      location,
      bin: '',
      deliveryDate: getDateFormValue(earliestDelivery),
      bottleNote: undefined,
    },
    schema: z.object({
      iBottles: z.array(z.number()).min(1, formatMessage(messages.noBottles)),
      deliveryDate: z
        .custom<FormDate>()
        .refine((date) => validateDateIsAfterOrEqual({ date, minDate: purchaseDate }) !== false, tooEarly),
      bottleNote: rules.note(NOTE_LENGTHS.BOTTLE),
    }),
  });
}

type AcceptDeliveryFormProps = { bottleIds: number[]; wineId: number };

export function AcceptDeliveryForm({ bottleIds, wineId }: AcceptDeliveryFormProps) {
  const { formatMessage } = useIntl();
  const { formatLocaleDate } = useLocaleDates();
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const runOnceInFront = useOnceInFront();
  const { sendOutcome } = useSnackbar();
  const { wine, imageUri } = useWine({ iWine: wineId });
  const defaultLocation = useAppSelector(selectUserDefaultLocation);
  const offered = useOfferedBottles(bottleIds, BottleState.PENDING);
  // Once accepted they aren't pending any more; they stay in sight until the screen has closed.
  const [accepted, setAccepted] = useState<OpenedBottles>();
  const opened = accepted ?? offered;

  const form = useDeliveryForm(opened);
  const { control, formState, handleSubmit, keepsRules } = form;
  const iBottles = useWatch({ control, name: 'iBottles' });
  const selected = useAppSelector((state) => selectCellarBottlesByIds(state, iBottles));
  const ownNote = getSelectedNote(iBottles, selected);
  const showRefusal = useShowRefusal<DeliveryFormValues>({
    form,
    fields: REFUSED_FIELDS,
    states: PENDING,
    hasRootError: true,
  });

  const accept = async ({ bottleNote = ownNote, ...values }: DeliveryFormValues) => {
    setAccepted(opened);
    try {
      const payload = getAcceptDeliveryPayload({ ...values, bottleNote });
      await dispatch(updateBottlesThunk(payload)).unwrap();
      const count = payload.inventory.length;
      sendOutcome({ type: 'success', position: 'bottom', message: formatMessage(messages.accepted, { count }) });
      // It counts the member's bottles, too.
      void dispatch(fetchWineByIdThunk(wineId));
      runOnceInFront(goBack);
    } catch (failure) {
      setAccepted(undefined);
      showRefusal(failure);
    }
  };

  const { wineName, vintage } = getWineCardFields(wine);
  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.accept)}
      disabled={!keepsRules}
      onSubmit={() => void handleSubmit(accept)()}
      scrollViewContentStyle={formStyles.screenContainer}
      submitting={formState.isSubmitting || !!accepted}
      testID={testAcceptDeliveryScreen}
    >
      <View style={formStyles.formContainer}>
        <StreamlinedWineData
          imageUri={imageUri}
          // Of those that the collection doesn't know it can't tell.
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
          vintage={vintage}
          wineName={wineName}
        />
        <ScreenSection isLast style={formStyles.section}>
          <Place control={control} wineId={wineId} />
          <DeliveryDate control={control} />
          <Note control={control} ownNote={ownNote} />
          {!!formState.errors.root && <ErrorText>{formState.errors.root.message}</ErrorText>}
        </ScreenSection>
      </View>
    </ScrollableStickyForm>
  );
}

type FieldProps = { control: Control<DeliveryFormValues> };

function Place({ control, wineId }: FieldProps & { wineId: number }) {
  const selection = useController({ control, name: 'iBottles', rules: linkedFields.iBottles });
  const location = useController({ control, name: 'location', rules: linkedFields.location });
  const bin = useController({ control, name: 'bin', rules: linkedFields.bin });

  const chooseLocation = (name: string) => {
    location.field.onChange(name);
    bin.field.onChange('');
  };

  return (
    <>
      <BottleSelectionInput
        error={selection.fieldState.error?.message}
        includedBottleStates={PENDING}
        iWine={wineId}
        onChange={selection.field.onChange}
        value={selection.field.value}
      />
      <BottleLocationInput
        error={location.fieldState.error?.message}
        onChange={chooseLocation}
        value={location.field.value}
      />
      <BottleBinInput
        error={bin.fieldState.error?.message}
        onChange={bin.field.onChange}
        selectedLocation={location.field.value}
        value={bin.field.value}
      />
    </>
  );
}

function DeliveryDate({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field, fieldState } = useController({ control, name: 'deliveryDate' });
  return (
    <BottleDateInput
      error={fieldState.error?.message}
      label={formatMessage(formMessages.deliveryDate)}
      onBlur={field.onBlur}
      onChange={field.onChange}
      testID={testDeliveryDateInputId}
      value={field.value}
    />
  );
}

function Note({ control, ownNote }: FieldProps & { ownNote: string }) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field, fieldState } = useController({ control, name: 'bottleNote' });
  return (
    <InputWithLabel
      // It changes with the selection, also after the member has been in it.
      alwaysPassByValue
      autoFocus={false}
      errorText={fieldState.error?.message}
      inputHeight={NOTE_HEIGHT}
      maxLength={NOTE_LENGTHS.BOTTLE}
      onBlur={field.onBlur}
      onChangeText={field.onChange}
      optional
      placeholder={formatMessage(messages.notePlaceholder)}
      routeName={routeName}
      testID={testBottleNoteInput}
      title={formatMessage(formMessages.bottleNoteLabel)}
      value={field.value ?? ownNote}
    />
  );
}
