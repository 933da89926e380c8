import { groupBy } from 'es-toolkit/array/groupBy';
import { useController } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';
import { z } from 'zod';

import { BottleState, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { ROUTES } from '@/constants/routes';
import { testRelocateBottlesScreen } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { useSending } from '@/design-system/forms/useSending';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { fetchMyBottlesByWineThunk, relocateBottlesThunk } from '@/store/collection/bottleThunks';
import { selectCellarBottlesByIds } from '@/store/collection/cellarSelectors';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import { getRelocateBottlesPayloads } from '@/store/collection/model/bottleForms/placingPayloads';
import { getBottlesAvailableForSizes } from '@/store/collection/model/bottles/describeSizes';
import type { CellarBottle } from '@/store/collection/model/cellarBottles/cellarBottle';
import { selectStreamlinedRelocateEnabled } from '@/store/members/usersSlice';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { store, useAppDispatch, useAppSelector } from '@/store/store';
import { fetchWineByIdThunk } from '@/store/wines/wineThunks';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { linkedFields, useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { StreamlinedWineData } from '@/widgets/wine/cards/StreamlinedWineData';
import { getLocationBinString } from '@/widgets/wine/texts/getLocationBinString';
import { useWine } from '@/widgets/wine/useWine';

import { BottleSelectionInput } from '../selection/BottleSelectionInput';
import { useSelectableBottles } from '../useSelectableBottles';

const messages = defineMessages({
  relocate: { defaultMessage: 'Relocate', id: 'KkgD15ZF' },
  relocated: {
    defaultMessage: 'You relocated {bottles, number} {bottles, plural, one {bottle} other {bottles}}.',
    id: 'lSy4P4bo',
  },
  appliesToAll: { defaultMessage: 'Changes will be applied to all selected bottles.', id: '5eoAncCH' },
});

/** Where the form was opened from and returns to: the search for bottles to relocate, or any other screen. */
export const SOURCES = ['streamlined', 'cellar'] as const;

const IN_CELLAR = [BottleState.IN_MY_CELLAR];

/** The location field shows all of these errors, because the form's bin field shows none. */
const ERROR_FIELDS = { inventory: 'location', location: 'location', bin: 'location' } as const;

type RelocationValues = Pick<BottleFormValues, 'location' | 'bin'> & { iBottles: number[] };

const getPlace = (bottles: readonly CellarBottle[]) => ({
  location: getCommonText(bottles, 'location'),
  bin: getCommonText(bottles, 'bin'),
});

const areInOnePlace = (bottles: readonly CellarBottle[]) =>
  bottles.length > 0 && !Object.values(getPlace(bottles)).includes(MULTIPLE_BOTTLE_DEFAULT_VALUE);

const isSameSelection = (ids: readonly number[], others: readonly unknown[] = []) =>
  ids.length === others.length && ids.every((id) => others.includes(id));

function useRelocationForm(selectable: ReturnType<typeof useSelectableBottles>) {
  const form = useBottleForm<RelocationValues>({
    defaultValues: {
      iBottles: areInOnePlace(selectable.bottles) ? selectable.ids : [],
      ...getPlace(selectable.bottles),
    },
    schema: z.object({}),
  });
  const { control, formState, reset } = form;
  const { field: selection } = useController({ control, name: 'iBottles', rules: linkedFields.iBottles });
  const location = useController({ control, name: 'location', rules: linkedFields.location });
  const { field: bin } = useController({ control, name: 'bin', rules: linkedFields.bin });

  /** Other bottles may be elsewhere: resets the form to their place. */
  const select = (iBottles: number[]) => {
    selection.onChange(iBottles);
    if (!iBottles.length || isSameSelection(iBottles, formState.defaultValues?.iBottles)) return;
    reset({ iBottles, ...getPlace(selectCellarBottlesByIds(store.getState(), iBottles)) });
  };

  const { dirtyFields } = formState;
  const canMove = selection.value.length > 0 && !!(dirtyFields.location || dirtyFields.bin);
  return { form, iBottles: selection.value, select, location, bin, canMove };
}

type RelocateBottlesFormProps = { wineId: number; bottleIds: number[]; source: (typeof SOURCES)[number] };

export function RelocateBottlesForm({ wineId, bottleIds, source }: RelocateBottlesFormProps) {
  const { formatMessage } = useIntl();
  const isStreamlined = useAppSelector(selectStreamlinedRelocateEnabled);
  const { card } = useWine({ iWine: wineId });
  const selectable = useSelectableBottles(bottleIds, BottleState.IN_MY_CELLAR);
  const { form, iBottles, select, location, bin, canMove } = useRelocationForm(selectable);
  const { errors, defaultValues } = form.formState;
  const { relocate, status } = useRelocate({ wineId, source, form });

  const hasNoPlace = !iBottles.length && !areInOnePlace(selectable.bottles);
  const sizes = Object.values(groupBy(selectable.bottles, ({ size }) => size));
  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.relocate)}
      disabled={!canMove}
      onSubmit={() => void form.handleSubmit(relocate)()}
      scrollViewContentStyle={formStyles.screenContainer}
      status={status}
      testID={testRelocateBottlesScreen}
    >
      <View style={formStyles.formContainer}>
        <StreamlinedWineData
          {...card}
          iWine={wineId}
          pressable
          primaryDescription={sizes.map((bottles) => getBottlesAvailableForSizes(bottles, formatMessage)).join(', ')}
          secondaryDescription={getLocationBinString(selectable.bottles)}
          secondaryDescriptionIcon="WineBin"
          style={formStyles.wineContext}
        />
        <ScreenSection isLast style={formStyles.section}>
          <BottleSelectionInput
            error={errors.iBottles?.message}
            includedBottleStates={IN_CELLAR}
            iWine={wineId}
            onChange={select}
            value={iBottles}
          />
          {iBottles.length > 1 && !isStreamlined && (
            <Callout variant="muted">{formatMessage(messages.appliesToAll)}</Callout>
          )}
          <BottleLocationInput
            defaultValue={defaultValues?.location}
            disabled={hasNoPlace}
            error={location.fieldState.error?.message}
            onChange={location.field.onChange}
            value={location.field.value}
          />
          <BottleBinInput
            defaultValue={defaultValues?.bin}
            disabled={hasNoPlace}
            onChange={bin.onChange}
            selectedLocation={location.field.value}
            value={bin.value}
          />
          {!!errors.root && <ErrorText>{errors.root.message}</ErrorText>}
        </ScreenSection>
      </View>
    </ScrollableStickyForm>
  );
}

type Relocation = Pick<RelocateBottlesFormProps, 'wineId' | 'source'> & {
  form: ReturnType<typeof useRelocationForm>['form'];
};

function useRelocate({ wineId, source, form }: Relocation) {
  const { formatMessage } = useIntl();
  const dispatch = useAppDispatch();
  const openRoute = useOpenRoute();
  const goBack = useGoBack();
  const { sendOutcome } = useSnackbar();
  const showServiceErrors = useShowServiceErrors<RelocationValues>({
    form,
    fields: ERROR_FIELDS,
    states: IN_CELLAR,
    hasRootError: true,
  });
  const { status, send } = useSending({
    leave: () =>
      source === 'cellar' ? goBack() : openRoute(ROUTES.RELOCATE_BOTTLES_ACTION_SEARCH, undefined, 'dismissTo'),
  });

  const relocate = (values: RelocationValues) => {
    const payloads = getRelocateBottlesPayloads(values, selectCellarBottlesByIds(store.getState(), values.iBottles));
    const bottles = payloads.flatMap(({ inventory }) => inventory).length;
    return send({
      async request() {
        const requests = payloads.map((body) => dispatch(relocateBottlesThunk(body)).unwrap());
        // Some may succeed, so this waits until all have settled.
        await Promise.allSettled(requests);
        await Promise.all(requests);
      },
      onSent() {
        sendOutcome({ type: 'success', position: 'bottom', message: formatMessage(messages.relocated, { bottles }) });
        if (source === 'cellar') void dispatch(fetchMyBottlesByWineThunk(wineId));
        // The wine's record contains the places of the member's bottles.
        void dispatch(fetchWineByIdThunk(wineId));
      },
      onFailed: showServiceErrors,
    });
  };

  return { relocate, status };
}
