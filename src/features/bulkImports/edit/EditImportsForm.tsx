import { pick } from 'es-toolkit/object/pick';
import { useState } from 'react';
import { useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import type { BulkImport } from '@/api/records/bulkImport';
import { ACTIONS, CATEGORIES, CONTAINER_NAME, ENTITY, EVENTS } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { testDeleteBulkImportButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { formStyles } from '@/design-system/forms/formStyles';
import { useSending } from '@/design-system/forms/useSending';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { newDateWithoutTime } from '@/localisation/dates';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { useRunWhenFocused } from '@/navigation/currentRoute/useRunWhenFocused';
import { useGoBack } from '@/navigation/opening/useGoBack';
import { editBulkImportsThunk } from '@/store/bulkImports/bulkImportThunks';
import { getEditBulkImportsPayload, type ImportFormValues } from '@/store/bulkImports/model/getEditBulkImportsPayload';
import { getBulkImportWineBottleCounts } from '@/store/bulkImports/model/importLines';
import { reloadImports } from '@/store/bulkImports/reloadImports';
import { getCommonText } from '@/store/collection/model/bottleForms/commonValues';
import type { ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { useAppDispatch } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { ConsumptionSection, PurchaseSection } from '@/widgets/bottles/form/sharedFields';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useNewBottlesSchema } from '@/widgets/bottles/form/useNewBottlesSchema';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';

import { useDeleteBulkImports } from '../useDeleteBulkImports';
import { EditedWines } from './EditedWines';
import { BottleInformation } from './BottleInformation';
import { useEditBulkImportDefaults } from './useEditBulkImportDefaults';

const messages = defineMessages({
  delete: { defaultMessage: 'Delete Selected Bottles', id: 'tL7Rjn2s' },
});

function useImportForm(opened: readonly BulkImport[]) {
  const start = useEditBulkImportDefaults(opened);
  const form = useBottleForm<ImportFormValues>({
    defaultValues: start,
    // After a reload, the member's defaults load after the form has mounted.
    values: start,
    resetOptions: { keepDirtyValues: true },
    schema: useNewBottlesSchema(start),
  });

  useShowValidationErrors(form);
  const { formState } = form;
  const { purchaseDate, deliveryDate, storeName, location } = formState.touchedFields;
  // A picked value counts as a change, even if the form had suggested the same.
  const isChanged = formState.isDirty || !!(purchaseDate || deliveryDate || storeName || location);

  const readChanges = ({ bottleCostAndCurrency: price }: ImportFormValues): ChangedFields<ImportFormValues> => {
    const { dirtyFields, touchedFields } = form.formState;
    return {
      ...pick(touchedFields, ['purchaseDate', 'deliveryDate', 'storeName']),
      ...dirtyFields,
      // Lines without a store show the member's default store. It is saved, too, like the suggested location.
      ...(start.storeName !== getCommonText(opened, 'Store') && { storeName: true }),
      bottleCostAndCurrency: !!dirtyFields.bottleCostAndCurrency && {
        cost: price.cost !== start.bottleCostAndCurrency.cost,
        // `start` suggests a currency for a line without one: it is sent with the line's first price.
        currency: price.currency !== opened[0]?.BottleCostCurrency,
      },
    };
  };

  return { form, isChanged, readChanges };
}

type EditImportsFormProps = {
  /** The lines as they were when the form opened. */
  opened: readonly BulkImport[];
  /** The lines that are still in the batch. If none is, `opened`: the service then rejects the change. */
  lines: readonly BulkImport[];
  importBatchId: string;
};

/** Form for one imported line with all of its fields, or for several with those that they can share. */
export function EditImportsForm({ opened, lines, importBatchId }: EditImportsFormProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const goBack = useGoBack();
  const runWhenFocused = useRunWhenFocused();
  const { handleDeleteBulkImports } = useDeleteBulkImports();
  const [today] = useState(newDateWithoutTime);
  const { status: sending, send } = useSending({ leave: goBack });

  const { form, isChanged, readChanges } = useImportForm(opened);
  const { control, handleSubmit, satisfiesRules, sharedControl } = form;
  const status = useWatch({ control, name: 'status' });

  const [first] = opened;
  const singleLine = opened.length === 1 ? lines[0] : undefined;
  const hasOtherWine = !!singleLine && singleLine.iWine !== first?.iWine;
  const ids = lines.map(({ iBulkImport }) => iBulkImport);

  const trackPress = (label: string) =>
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      screen_name: screenName,
      category: CATEGORIES.BULK_ACTION,
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
      container_name: CONTAINER_NAME.EDIT_BULK_IMPORTS_FORM,
      label,
    });

  const save = (values: ImportFormValues) => {
    trackPress('Save');
    const imports = getEditBulkImportsPayload(ids, values, readChanges(values), lines);
    return send({
      async request() {
        const outcome = await dispatch(editBulkImportsThunk({ imports }));
        const isTaken = editBulkImportsThunk.fulfilled.match(outcome);
        // If one line has left the batch, the service rejects them all. Even a successful response may lack some.
        if (!isTaken || outcome.payload.length < ids.length) void dispatch(reloadImports(importBatchId));
        if (!isTaken) throw outcome.error;
      },
      onSent() {
        const { numberOfBottles: bottles = 0 } = getBulkImportWineBottleCounts(lines);
        sendOutcome({ type: 'info', position: 'top', message: formatMessage(formMessages.updateSuccess, { bottles }) });
      },
    });
  };

  const remove = () => {
    trackPress('Delete Selected Bottles');
    handleDeleteBulkImports(ids, () => runWhenFocused(goBack));
  };

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(formMessages.save)}
      disabled={!(isChanged || hasOtherWine) || !satisfiesRules}
      onSubmit={() => void handleSubmit(save)()}
      scrollViewContentStyle={formStyles.screenContainer}
      status={sending}
    >
      <View style={formStyles.formContainer}>
        <EditedWines lines={singleLine ? [singleLine] : lines} />
        <BottleInformation form={form} line={singleLine} />
        {singleLine && status === BottleState.CONSUMED && <ConsumptionSection control={sharedControl} />}
        <PurchaseSection
          control={sharedControl}
          hasCost={!!singleLine}
          iWine={singleLine?.iWine}
          suggestedDay={today}
        />
      </View>
      <Button
        icon="Trash"
        label={formatMessage(messages.delete)}
        // Keeps the whole label visible on the smallest phones.
        maxFontSizeMultiplier={1.6}
        mode="text"
        onPress={remove}
        size="lg"
        testID={testDeleteBulkImportButton}
      />
    </ScrollableStickyForm>
  );
}
