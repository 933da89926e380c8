import { useState } from 'react';
import { useController, useWatch, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { Keyboard, View } from 'react-native';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import { testConsumeBottlesScreen, testStickyFormSubmitButton } from '@/constants/testIds';
import { Button } from '@/design-system/buttons/Button';
import { formStyles } from '@/design-system/forms/formStyles';
import { isBusy, useSending } from '@/design-system/forms/useSending';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import { containerStyles } from '@/design-system/text/containerStyles';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { findConsumed } from '@/store/collection/findConsumed';
import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { useSnackbar } from '@/store/messages/useSnackbar';
import { selectDefaultCurrencyCode } from '@/store/preferences/preferencesSlice';
import { useAppDispatch, useAppSelector } from '@/store/store';
import { defineMessages } from '@/utils/defineMessages';
import { BottleSizeInput } from '@/widgets/bottles/fields/BottleSizeInput';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { useConfirmClosing } from '@/widgets/bottles/form/useConfirmClosing';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useFormDraft } from '@/widgets/bottles/form/useFormDraft';
import { useShowServiceErrors } from '@/widgets/bottles/form/useShowServiceErrors';
import { useWine } from '@/widgets/wine/useWine';

import { ConsumptionFields } from './ConsumptionFields';
import { getDefaultValues } from './getDefaultValues';
import { getErrorFields } from './getErrorFields';
import { leavingQuestion } from './leavingQuestion';
import { useConsumptionSchema, type ConsumptionFormValues } from './useConsumptionSchema';
import { useEditConsumedBottles } from './useEditConsumedBottles';
import { WineOfConsumed } from './WineOfConsumed';

const messages = defineMessages({
  saved: { defaultMessage: 'Saved bottle details.', id: 'tcwVEhl/' },
});

const CONSUMED = [BottleState.CONSUMED];
const SUCCESS_MS = 2000;

type EditConsumedBottlesFormProps = {
  wineId: number;
  /** As they were when the form opened: at least one, all of them consumed. */
  bottles: readonly Bottle[];
  /** `false` for bottles that were never the member's. */
  isFromCellar: boolean;
  onSuccess: () => void;
  onNavigateBack: () => void;
};

function useEditForm({ bottles, isFromCellar }: Pick<EditConsumedBottlesFormProps, 'bottles' | 'isFromCellar'>) {
  const currency = useAppSelector(selectDefaultCurrencyCode);
  const [defaultValues] = useState(() => getDefaultValues(bottles, currency, isFromCellar));
  const form = useBottleForm<ConsumptionFormValues>({ defaultValues, schema: useConsumptionSchema(defaultValues) });
  const draft = useSavedDraft<Partial<ConsumptionFormValues>>('consumedBottles', defaultValues.iBottles.join());
  useFormDraft({ form, draft, restored: draft.restored });
  return { form, draft };
}

export function EditConsumedBottlesForm(props: EditConsumedBottlesFormProps) {
  const { wineId, bottles, isFromCellar, onSuccess, onNavigateBack } = props;
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const dispatch = useAppDispatch();
  const { sendOutcome } = useSnackbar();
  const screenName = useAppPathName();
  const { card } = useWine({ iWine: wineId });
  const { form, draft } = useEditForm(props);
  const { control, formState, handleSubmit } = form;
  const { dirtyFields, isDirty } = formState;
  const { updateConsumedCellarBottles, updateConsumedNonCellarBottles } = useEditConsumedBottles();
  const { status, send } = useSending<boolean>({
    draft,
    leave: (isSaved) => (isSaved ? onSuccess() : onNavigateBack()),
  });

  useConfirmClosing({
    isChanged: isDirty,
    status,
    ...leavingQuestion,
    discard: draft.discard,
    leave: onNavigateBack,
  });

  const showServiceErrors = useShowServiceErrors<ConsumptionFormValues>({
    form,
    fields: getErrorFields(useWatch({ control, name: 'consumptionType' })),
    states: CONSUMED,
  });

  const save = (values: ConsumptionFormValues) => {
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      screen_name: screenName,
      action: ACTIONS.PRESS,
      entity: ENTITY.PRIMARY_ACTION,
      category: CATEGORIES.CONSUME,
      label: 'Consume',
    });
    // A copy: the form mutates its own flags in place.
    const fields = { ...dirtyFields };
    return send({
      async request() {
        const consumed = await dispatch(findConsumed({ wineId, bottleIds: values.iBottles }));
        if (!consumed.length) return false;
        const bottleIds = consumed.map(({ iBottle }) => iBottle);
        if (isFromCellar) await updateConsumedCellarBottles({ data: values, wineId, bottleIds, dirtyFields: fields });
        else await updateConsumedNonCellarBottles(values, wineId, bottleIds, fields);
        return true;
      },
      onSent(isSaved) {
        if (!isSaved) return;
        sendOutcome({ type: 'success', position: 'top', message: formatMessage(messages.saved), timeout: SUCCESS_MS });
      },
      onFailed: showServiceErrors,
    });
  };

  const submit = () => {
    Keyboard.dismiss();
    void handleSubmit(save)();
  };

  const renderFooter = () => (
    <View style={containerStyles.maxWidthContainer}>
      <Button
        label={formatMessage(formMessages.save)}
        loading={isBusy(status)}
        onPress={submit}
        testID={testStickyFormSubmitButton}
      />
    </View>
  );

  return (
    <ScrollableStickyForm
      renderFooter={renderFooter}
      scrollViewContentStyle={formStyles.screenContainer}
      status={status}
      testID={testConsumeBottlesScreen}
    >
      <View style={formStyles.formContainer}>
        <WineOfConsumed bottles={bottles} card={card} iWine={wineId} />
        <ConsumptionFields
          excluded={{
            excludeInCellarConsumptionTypes: !isFromCellar,
            excludeNotMyBottleConsumptionTypes: isFromCellar,
          }}
          form={form}
          wineId={wineId}
        >
          {!isFromCellar && <Size control={control} />}
        </ConsumptionFields>
      </View>
    </ScrollableStickyForm>
  );
}

function Size({ control }: { control: Control<ConsumptionFormValues> }) {
  const { field } = useController({ control, name: 'bottleSize' });
  return <BottleSizeInput onChange={field.onChange} value={field.value} />;
}
