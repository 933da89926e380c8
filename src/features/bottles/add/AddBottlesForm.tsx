import { useController, type Control } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { useIntl } from 'react-intl';

import { useMixpanel } from '@/analytics/MixpanelProvider';
import { ACTIONS, CATEGORIES, ENTITY, EVENTS } from '@/constants/analytics';
import { BottleState } from '@/constants/bottles';
import {
  testAddBottlesScreen,
  testAddBottlesToQueueButton,
  testBottleStatusInput,
  testStickyFormSubmitButton,
} from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import type { SendingStatus } from '@/design-system/forms/useSending';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';
import type { useSavedDraft } from '@/store/drafts/useSavedDraft';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { CodeDropDown } from '@/widgets/bottles/fields/CodeDropDown';
import { useBottleStatusInput } from '@/widgets/bottles/fields/options/useBottleStatusInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { HalfWidthRow } from '@/widgets/bottles/form/HalfWidthRow';
import { BottleNoteField, PurchaseSection, QuantityField, SizeField } from '@/widgets/bottles/form/sharedFields';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { useConfirmClosing } from '@/widgets/bottles/form/useConfirmClosing';
import { useBottleForm } from '@/widgets/bottles/form/useBottleForm';
import { useNewBottlesSchema } from '@/widgets/bottles/form/useNewBottlesSchema';
import { useFormDraft } from '@/widgets/bottles/form/useFormDraft';
import { useShowValidationErrors } from '@/widgets/bottles/form/useShowValidationErrors';
import { WineOfForm } from '@/widgets/wine/cards/WineOfForm';
import { useWine } from '@/widgets/wine/useWine';

import { QueueableForm } from '../QueueableForm';

const messages = defineMessages({
  leaveTitle: { defaultMessage: 'Finish Adding Your Bottles?', id: 'ArJl4CLW' },
  leaveDescription: { defaultMessage: 'If you leave, then it will not be added to your collection.', id: 'YzXlNon5' },
  notePlaceholder: { defaultMessage: 'Type Here...', id: 'aVXpCJ6z' },
  storageInformation: { defaultMessage: 'Storage Information', id: 'GbGvCewe' },
  status: { defaultMessage: 'Status', id: 'tzMNF3jW' },
  statusPlaceholder: { defaultMessage: 'Select Status...', id: 'c4WuxvRY' },
  addToCellar: { defaultMessage: 'Add to Cellar', id: 'EwVcW4V9' },
  saveToQueue: { defaultMessage: 'Save to Queue...', id: '208xQCwB' },
});

type AddBottlesFormProps = {
  defaultValues: BottleFormValues;
  wineId: number;
  /** The form is busy until the promise settles. */
  onSubmit: (values: BottleFormValues) => Promise<void> | void;
  onAddToQueue: (values: BottleFormValues) => void;
  handleClose: () => void;
  draft: ReturnType<typeof useSavedDraft<Partial<BottleFormValues>>>;
  status: SendingStatus;
};

function AddBottlesFormContent({
  defaultValues,
  wineId,
  onSubmit,
  onAddToQueue,
  handleClose,
  draft,
  status,
}: AddBottlesFormProps) {
  const { formatMessage } = useIntl();
  const { track } = useMixpanel();
  const screenName = useAppPathName();
  const wine = useWine({ iWine: wineId });
  const form = useBottleForm<BottleFormValues>({
    defaultValues,
    // If a link started the app, the member's defaults load after the form has mounted.
    values: defaultValues,
    resetOptions: { keepDirtyValues: true },
    schema: useNewBottlesSchema(defaultValues),
  });
  const { control, formState, handleSubmit, satisfiesRules } = form;
  useShowValidationErrors(form);
  useFormDraft({ form, draft, restored: draft.restored });

  useConfirmClosing({
    isChanged: formState.isDirty,
    status,
    title: messages.leaveTitle,
    description: messages.leaveDescription,
    discard: draft.discard,
    leave: handleClose,
  });

  const addToCellar = () => {
    Keyboard.dismiss();
    track(EVENTS.PRESS_PRIMARY_ACTION, {
      category: CATEGORIES.MY_WINES,
      entity: ENTITY.BUTTON,
      action: ACTIONS.PRESS,
      screen_name: screenName,
      label: `${formatMessage(messages.addToCellar)} - ${testStickyFormSubmitButton}`,
    });
    void handleSubmit(onSubmit)();
  };

  return (
    <QueueableForm
      queueButton={{
        disabled: !satisfiesRules,
        label: formatMessage(messages.saveToQueue),
        onPress: () => void handleSubmit(onAddToQueue)(),
        testID: testAddBottlesToQueueButton,
      }}
      submitButton={{
        disabled: !satisfiesRules,
        label: formatMessage(messages.addToCellar),
        onPress: addToCellar,
        testID: testStickyFormSubmitButton,
      }}
      status={status}
      testID={testAddBottlesScreen}
    >
      <WineOfForm {...wine} iWine={wineId} />
      <BottleInformation control={control} />
      <StorageInformation control={control} />
      <PurchaseSection control={control} iWine={wineId} />
    </QueueableForm>
  );
}

export const AddBottlesForm = withConfirmationModal(AddBottlesFormContent);

type SectionProps = { control: Control<BottleFormValues> };

function BottleInformation({ control }: SectionProps) {
  const { formatMessage } = useIntl();
  return (
    <FormSection isFirst title={formatMessage(formMessages.bottleInformation)}>
      <HalfWidthRow>
        <QuantityField control={control} />
        <SizeField control={control} isBesideQuantity />
      </HalfWidthRow>
      <BottleNoteField control={control} placeholder={formatMessage(messages.notePlaceholder)} />
      <Callout variant="muted">{formatMessage(formMessages.bottleNoteCallout)}</Callout>
    </FormSection>
  );
}

function StorageInformation({ control }: SectionProps) {
  const { formatMessage } = useIntl();
  const { options, analyticsMeta } = useBottleStatusInput();
  const { field: status } = useController({ control, name: 'status' });
  const { field: location } = useController({ control, name: 'location' });
  const { field: bin } = useController({ control, name: 'bin' });

  const chooseLocation = (name: string) => {
    location.onChange(name);
    bin.onChange('');
  };

  return (
    <FormSection title={formatMessage(messages.storageInformation)}>
      <CodeDropDown
        analyticsMeta={analyticsMeta}
        label={formatMessage(messages.status)}
        onChange={status.onChange}
        options={options.filter(({ value }) => value !== BottleState.CONSUMED)}
        placeholder={formatMessage(messages.statusPlaceholder)}
        testID={testBottleStatusInput}
        value={status.value}
      />
      {status.value === BottleState.IN_MY_CELLAR && (
        <HalfWidthRow>
          <BottleLocationInput onChange={chooseLocation} value={location.value} />
          <BottleBinInput onChange={bin.onChange} selectedLocation={location.value} value={bin.value} />
        </HalfWidthRow>
      )}
    </FormSection>
  );
}
