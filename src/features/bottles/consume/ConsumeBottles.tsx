import { useController, useWatch, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { Keyboard } from 'react-native';

import {
  testConsumeBottlesAddToQueueButton,
  testConsumeBottlesScreen,
  testConsumeBottlesSubmitButton,
} from '@/constants/testIds';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { ReadParams } from '@/navigation/routeParams/readRouteParams';
import { numbers, oneOf, optional, integer, withDefault } from '@/navigation/routeParams/rules';
import { withRouteParams } from '@/navigation/routeParams/withRouteParams';
import { checkIfIsNotMyBottleConsumptionType } from '@/store/collection/model/bottleForms/consumptionPredicates';
import { defineMessages } from '@/utils/defineMessages';
import { useConfirmClosing } from '@/widgets/bottles/form/useConfirmClosing';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import type { RenderWine } from '../BottlesPlaceholder';
import { QueueableForm } from '../QueueableForm';
import { BottleSelectionInput } from '../selection/BottleSelectionInput';
import { WhenCollectionLoaded } from '../WhenCollectionLoaded';
import { ConsumptionFields } from './ConsumptionFields';
import { FormWineCard } from './FormWineCard';
import { leavingQuestion } from './leavingQuestion';
import { useConsume } from './useConsume';
import { useConsumeForm } from './useConsumeForm';
import type { ConsumptionFormValues } from './useConsumptionSchema';
import { WineOfBottles } from './WineOfBottles';

const messages = defineMessages({
  consume: { defaultMessage: 'Consume', id: 'PmLzwK10' },
  addToQueue: { defaultMessage: 'Add to Queue...', id: 'X4R9Goej' },
});

const routeParams = {
  wineId: integer,
  /** `streamlined` if opened from the search for bottles to consume, to which the form returns. */
  flow: withDefault(oneOf(['streamlined', 'default']), 'default'),
  iBottles: withDefault(numbers, []),
  iBottleFromScannedBarcode: optional(integer),
};

function ConsumeBottlesForm({ flow, ...opened }: ReadParams<typeof routeParams>) {
  const { wineId, iBottles } = opened;
  const { formatMessage } = useIntl();
  const wine = useWine({ iWine: wineId });
  const isStreamlined = flow === 'streamlined';
  const { form, draft } = useConsumeForm(opened, isStreamlined);
  const { bottles, status, consume, addToQueue, leave } = useConsume({
    wineId,
    iBottles,
    isStreamlined,
    form,
    draft,
  });
  const hasBottles = bottles.length > 0;

  useConfirmClosing({
    isChanged: form.formState.isDirty,
    status,
    ...leavingQuestion,
    discard: draft.discard,
    leave,
  });

  const submit = (onValid: (values: ConsumptionFormValues) => Promise<void> | void) => () => {
    Keyboard.dismiss();
    void form.handleSubmit(onValid)();
  };

  const queueButton = {
    label: formatMessage(messages.addToQueue),
    onPress: submit(addToQueue),
    testID: testConsumeBottlesAddToQueueButton,
  };

  return (
    <QueueableForm
      // Without bottles, the only reasons left are for bottles drunk elsewhere, which the queue doesn't support.
      queueButton={isStreamlined && hasBottles ? queueButton : undefined}
      submitButton={{
        label: formatMessage(messages.consume),
        onPress: submit(consume),
        testID: testConsumeBottlesSubmitButton,
      }}
      status={status}
      testID={testConsumeBottlesScreen}
    >
      {hasBottles ? (
        <WineOfBottles bottles={bottles} card={wine.card} />
      ) : (
        <WineOfForm {...wine} iWine={wineId} pressable />
      )}
      <ConsumptionFields
        excluded={{ excludeInCellarConsumptionTypes: !hasBottles, excludeNotMyBottleConsumptionTypes: isStreamlined }}
        form={form}
        wineId={wineId}
      >
        <Selection control={form.control} wineId={wineId} />
      </ConsumptionFields>
    </QueueableForm>
  );
}

/** Each new selection revalidates the reason, whose field shows the service's errors about the bottles. */
const rules = { deps: ['consumptionType' as const] };

function Selection({ control, wineId }: { control: Control<ConsumptionFormValues>; wineId: number }) {
  const { field, fieldState } = useController({ control, name: 'iBottles', rules });
  const iConsumptionType = useWatch({ control, name: 'consumptionType' });
  if (checkIfIsNotMyBottleConsumptionType({ iConsumptionType })) return null;
  return (
    <BottleSelectionInput
      error={fieldState.error?.message}
      iWine={wineId}
      onChange={field.onChange}
      required
      value={field.value}
    />
  );
}

/** Assumes that the member has bottles of the wine, as is almost always the case. */
const renderWine: RenderWine = (card) => <FormWineCard card={card} />;

/** Consumes bottles of one wine, or records one that was drunk elsewhere. */
export const ConsumeBottles = withConfirmationModal(
  withRouteParams(routeParams, (params) => (
    // Until the bottles are loaded, the form would treat every wine as drunk elsewhere.
    <WhenCollectionLoaded renderWine={renderWine} wineId={params.wineId}>
      {/* Resets the form for other bottles. */}
      <ConsumeBottlesForm
        key={`${params.wineId} ${params.iBottles.join()} ${params.iBottleFromScannedBarcode}`}
        {...params}
      />
    </WhenCollectionLoaded>
  )),
);
