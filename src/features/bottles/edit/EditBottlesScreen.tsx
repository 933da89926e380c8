import { useNavigation } from 'expo-router';
import { useController } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { BottleState, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { ROUTES } from '@/constants/routes';
import { testBottleNoteInput, testDeleteBottleButton, testEditBottlesScreen } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { Callout } from '@/design-system/callouts/Callout';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { CardListItem } from '@/design-system/lists/CardListItem';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useCloseScreens } from '@/navigation/opening/useCloseScreens';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { numbers, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { messages } from '@/widgets/bottles/form/messages';
import { ConsumptionSection, CostField, PurchaseNoteField } from '@/widgets/bottles/form/sharedFields';
import { useConfirmClosing } from '@/widgets/bottles/form/useConfirmClosing';
import { useRemovalActions } from '@/widgets/bottles/menu/useRemovalActions';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import {
  PlaceFields,
  PurchaseDates,
  ReadOnlyRows,
  SizeField,
  StatusField,
  StoreField,
  type FieldProps,
} from './fields';
import { SelectedBottles } from './SelectedBottles';
import { useBottleDetailsLabelValues } from './useBottleDetailsLabelValues';
import { useEditBottlesForm } from './useEditBottlesForm';
import { WhenBottlesLoaded } from '../WhenBottlesLoaded';

type BottlesOfForm = { wineId: number; bottles: readonly Bottle[] };

function EditBottlesForm({ wineId, bottles: opened }: BottlesOfForm) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const navigation = useNavigation();
  const closeScreens = useCloseScreens();
  const goBack = useGoBack();
  const runWhenFocused = useRunWhenFocused();
  const wine = useWine({ iWine: wineId });

  const showDetails = (bottleIds: readonly number[]) => {
    const params = { wineId: String(wineId), bottleIds: bottleIds.join(',') };
    // Also closes the older details of these bottles if the form was opened from there.
    const { routes, index } = navigation.getState() ?? { routes: [], index: 0 };
    closeScreens(routes[index - 1]?.name === 'bottleDetails' ? 2 : 1);
    openRoute(ROUTES.BOTTLE_DETAILS_REDESIGN, params);
  };
  const edit = useEditBottlesForm({ wineId, bottles: opened, onSuccess: showDetails });
  const { sharedControl } = edit.form;
  // Bottles that were changed elsewhere are removed from the form.
  const bottles = opened.filter(({ iBottle }) => edit.iBottles.includes(iBottle));
  const { confirmDelete } = useRemovalActions({
    iWine: wineId,
    iBottles: bottles.map(({ iBottle }) => iBottle),
    bottleState: bottles[0]?.BottleState as BottleState,
    // The screen below shows the deleted bottles, so it closes too.
    onDeleteSuccess: () => runWhenFocused(() => closeScreens(2)),
  });

  useConfirmClosing({
    isChanged: edit.isChanged,
    status: edit.sending,
    title: messages.leaveWarningTitle,
    description: messages.leaveWarning,
    discard: edit.discard,
    leave: goBack,
  });

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.save)}
      disabled={!edit.satisfiesRules}
      loading={edit.isLoading}
      onSubmit={edit.submit}
      scrollViewContentStyle={formStyles.screenContainer}
      status={edit.sending}
      testID={testEditBottlesScreen}
    >
      <View style={formStyles.formContainer}>
        <WineOfForm {...wine} iWine={wineId} pressable />
        {edit.status === BottleState.CONSUMED && <ConsumptionSection control={sharedControl} />}
        <FormSection title={formatMessage(messages.bottleInformation)}>
          <SelectedBottles bottles={bottles} />
          <SizeField edit={edit} />
          <StatusField edit={edit} />
          <PlaceFields edit={edit} />
          {edit.status === BottleState.CONSUMED ? <FormerPlace bottles={bottles} /> : <BottleNote edit={edit} />}
        </FormSection>
        <FormSection hasOptionalText isLast title={formatMessage(messages.purchaseInformation)}>
          <StoreField edit={edit} />
          <PurchaseDates edit={edit} />
          <CostField control={sharedControl} iWine={wineId} />
          <PurchaseNoteField control={sharedControl} />
          <Callout variant="muted">{formatMessage(messages.purchaseNoteCallout)}</Callout>
        </FormSection>
      </View>
      <Button
        label={formatMessage(messages.delete)}
        mode="text"
        onPress={confirmDelete}
        testID={testDeleteBottleButton}
      />
    </ScrollableStickyForm>
  );
}

function FormerPlace({ bottles }: Pick<BottlesOfForm, 'bottles'>) {
  const { formatMessage } = useIntl();
  const { locationLabel, binLabel } = useBottleDetailsLabelValues(bottles);
  return (
    <ReadOnlyRows>
      <CardListItem label={formatMessage(messages.locationLabel)} value={locationLabel} />
      <CardListItem label={formatMessage(messages.binLabel)} value={binLabel} withTopBorder={!!locationLabel} />
    </ReadOnlyRows>
  );
}

function BottleNote({ edit }: FieldProps) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field, fieldState, formState } = useController({ control: edit.form.control, name: 'bottleNote' });
  const isMixed = field.value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  // If the notes differ, clearing the field keeps each bottle's own.
  const empty =
    formState.defaultValues?.bottleNote === MULTIPLE_BOTTLE_DEFAULT_VALUE ? MULTIPLE_BOTTLE_DEFAULT_VALUE : '';
  return (
    <>
      <InputWithLabel
        alwaysPassByValue
        autoFocus={false}
        errorText={fieldState.error?.message}
        maxLength={NOTE_LENGTHS.BOTTLE}
        onBlur={field.onBlur}
        onChangeText={(text) => field.onChange(text.trim() ? text : empty)}
        placeholder={formatMessage(isMixed ? messages.multiple : messages.notePlaceholder)}
        routeName={routeName}
        testID={testBottleNoteInput}
        title={formatMessage(messages.bottleNoteLabel)}
        value={isMixed ? '' : field.value}
      />
      <Callout variant="muted">{formatMessage(messages.bottleNoteCallout)}</Callout>
    </>
  );
}

const EditBottles = withConfirmationModal(EditBottlesForm);

export const EditBottlesScreen = withRouteParams(
  { wineId: integer, bottleIds: withDefault(numbers, []) },
  ({ wineId, bottleIds }) => (
    // Resets the form for other bottles.
    <WhenBottlesLoaded key={`${wineId} ${bottleIds.join()}`} bottleIds={bottleIds} wineId={wineId}>
      {(bottles) => <EditBottles bottles={bottles} wineId={wineId} />}
    </WhenBottlesLoaded>
  ),
);
