import { useMemo, useState } from 'react';
import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { ROUTES } from '@/constants/routes';
import { CaretRightButton } from '@/design-system/buttons/CaretRightButton';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { useSetNavigationHeaderOptions } from '@/design-system/forms/useSetNavigationHeaderOptions';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useOpenRoute } from '@/navigation/opening/openRoute';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { text, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { selectConsumeBottleQueueItemsByIds, updateQueueItems } from '@/store/actionQueue/actionQueueSlice';
import type { ConsumeBottleQueueItem } from '@/store/actionQueue/queueItems';
import { store, useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { getDirtyValues } from '@/utils/getDirtyValues';
import { BottleCostAndCurrencyInput } from '@/widgets/bottles/fields/BottleCostAndCurrencyInput';
import { ConsumptionDateInput } from '@/widgets/bottles/fields/ConsumptionDateInput';
import { ConsumptionTypeInput } from '@/widgets/bottles/fields/ConsumptionTypeInput';
import { ConsumptionNoteInput } from '@/widgets/bottles/fields/notes/ConsumptionNoteInput';

import { getBottleSelectionSummaryForConsumeQueueItems } from '../bottleSelectionSummary';
import { BottleSelectionSummary } from '../BottleSelectionSummary';
import { ItemsNotQueued } from '../ItemsNotQueued';
import { WhenItemsEditable } from '../WhenItemsEditable';
import { useConsumptionForm, type QueuedConsumptionValues } from './useConsumptionForm';

const messages = defineMessages({
  selections: { defaultMessage: 'Bottle Selections', id: 'hyTBWS3C' },
  viewMore: { defaultMessage: 'View More', id: 'QQSdHPJW' },
  removalDate: { defaultMessage: 'Removal Date', id: 'Y+B74RVf' },
  soldFor: { defaultMessage: 'Sold For', id: 'edy/a8ey' },
});

const MAX_SHOWN = 3;
const COMPONENT_NAME = 'editConsumeQueueBottlesSheet';

type ItemsProps = { items: [ConsumeBottleQueueItem, ...ConsumeBottleQueueItem[]] };

function EditItems({ items }: ItemsProps) {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const dispatch = useAppDispatch();
  const goBack = useGoBack();
  const { form, hasNote, hasRevenue } = useConsumptionForm(items);
  const { control, formState, handleSubmit } = form;
  const { dirtyFields } = formState;
  const [isSaved, setIsSaved] = useState(false);
  useCloseButton();

  const save = (values: QueuedConsumptionValues) => {
    setIsSaved(true);
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      screen_name: screenName,
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
      category: CATEGORIES.CONSUME,
      component_name: COMPONENT_NAME,
      label: 'Edit Bottles',
    });
    const { consumptionNote, consumptionRevenueCostAndCurrency, ...shared } = values;
    const changes = {
      // Omits untouched fields: values that differ between the items stay different.
      ...getDirtyValues(dirtyFields, shared),
      ...(hasNote && { consumptionNote }),
      ...(hasRevenue && { consumptionRevenueCostAndCurrency }),
    } as Partial<ConsumeBottleQueueItem>;
    dispatch(updateQueueItems(items.map(({ queueItemId }) => ({ id: queueItemId, changes }))));
    goBack();
  };

  return (
    <ScrollableStickyForm
      onSubmit={() => void handleSubmit(save)()}
      scrollViewContentStyle={formStyles.screenContainer}
      submitting={isSaved}
    >
      <View style={formStyles.formContainer}>
        <Selections items={items} />
        <ScreenSection isLast style={formStyles.section}>
          <ReasonAndDate control={control} />
          {hasNote && <Note control={control} />}
          {hasRevenue && <Revenue control={control} />}
        </ScreenSection>
      </View>
    </ScrollableStickyForm>
  );
}

/** Closes without confirmation: the few changes are quickly made again. */
function useCloseButton() {
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const goBack = useGoBack();
  const headerProps = useMemo(
    () => ({
      onPressClose: () => {
        track(EVENTS.PRESS_CLOSE, {
          screen_name: screenName,
          action: ACTIONS.PRESS,
          component_name: COMPONENT_NAME,
          label: 'X',
        });
        goBack();
      },
    }),
    [goBack, screenName, track],
  );
  useSetNavigationHeaderOptions({ headerProps });
}

function Selections({ items }: ItemsProps) {
  const { formatMessage } = useIntl();
  const openRoute = useOpenRoute();
  const rows = getBottleSelectionSummaryForConsumeQueueItems(items);
  const showAll = () =>
    openRoute(ROUTES.SELECTED_BOTTLES_SHEET, { queueItemIds: items.map(({ queueItemId }) => queueItemId).join(',') });
  return (
    <ScreenSection isFirst>
      <InputLabel>{formatMessage(messages.selections)}</InputLabel>
      <BottleSelectionSummary items={rows.slice(0, MAX_SHOWN)} style={styles.inSection} />
      {rows.length > MAX_SHOWN && <CaretRightButton onPress={showAll} text={formatMessage(messages.viewMore)} />}
    </ScreenSection>
  );
}

type FieldProps = { control: Control<QueuedConsumptionValues> };

const reasonRules = { deps: ['consumptionRevenueCostAndCurrency' as const] };

function ReasonAndDate({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field: reason } = useController({ control, name: 'consumptionType', rules: reasonRules });
  const { field: date, fieldState } = useController({ control, name: 'consumptionDate' });
  return (
    <>
      <ConsumptionTypeInput excludeNotMyBottleConsumptionTypes onChange={reason.onChange} value={reason.value} />
      <ConsumptionDateInput
        error={fieldState.error?.message}
        label={formatMessage(messages.removalDate)}
        onBlur={date.onBlur}
        onChange={date.onChange}
        value={date.value}
      />
    </>
  );
}

function Note({ control }: FieldProps) {
  const { field, fieldState } = useController({ control, name: 'consumptionNote' });
  return <ConsumptionNoteInput error={fieldState.error} onChange={field.onChange} value={field.value} />;
}

function Revenue({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { field, fieldState, formState } = useController({ control, name: 'consumptionRevenueCostAndCurrency' });
  return (
    <BottleCostAndCurrencyInput
      analyticsMeta={{ screen_name: screenName }}
      defaultValue={formState.defaultValues?.consumptionRevenueCostAndCurrency as typeof field.value}
      error={fieldState.error?.message}
      label={formatMessage(messages.soldFor)}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

function EditConsumeQueueBottles({ queueItemIds }: { queueItemIds: string }) {
  // Read once, when the form opens: it keeps its own values until they are saved.
  const [[first, ...others]] = useState(() =>
    selectConsumeBottleQueueItemsByIds(store.getState(), queueItemIds.split(',')),
  );
  return first ? <EditItems items={[first, ...others]} /> : <ItemsNotQueued />;
}

// The surrounding section is already a card.
const styles = StyleSheet.create({ inSection: { borderWidth: 0, paddingHorizontal: 0 } });

export const EditConsumeQueueBottlesSheet = withRouteParams({ queueItemIds: withDefault(text, '') }, (params) => (
  // Resets the form for other items.
  <WhenItemsEditable key={params.queueItemIds} {...params}>
    <EditConsumeQueueBottles {...params} />
  </WhenItemsEditable>
));
