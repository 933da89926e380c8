import { useState, type ReactNode } from 'react';
import { useIntl } from 'react-intl';
import { View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { withConfirmationModal } from '@/design-system/dialogs/ConfirmationModalProvider';
import { formStyles } from '@/design-system/forms/formStyles';
import { createScrollWindow, ScrollWindowContext } from '@/design-system/lists/longRows/scrollWindow';
import { ScrollableStickyForm } from '@/design-system/scaffolding/ScrollableStickyForm';
import type { AddBottleQueueItem } from '@/store/actionQueue/queueItems';
import type { ChangedFields } from '@/store/collection/model/bottleForms/fieldChecker';
import { messages } from '@/widgets/bottles/form/messages';
import { ConsumptionSection, PurchaseSection } from '@/widgets/bottles/form/sharedFields';
import { useConfirmClosing } from '@/widgets/bottles/form/useConfirmClosing';

import { BottleInformation, StorageInformation } from './sections';
import { useBulkForm } from './useBulkForm';
import type { QueueItemValues } from './useEditBulkBottlesDefaults';

type EditBottlesBulkFormProps = {
  items: readonly AddBottleQueueItem[];
  defaultValues: QueueItemValues;
  handleFormSubmit: (values: QueueItemValues, changed: ChangedFields<QueueItemValues>) => void;
  handleClose: () => void;
  /** Renders the content above the fields. `quantity` is 1 if the items become consumed: each is one bottle then. */
  header: (quantity?: number) => ReactNode;
};

/** One queued item with all its fields, or several with the fields that they can share. */
function EditBottlesBulkFormContent({
  items,
  defaultValues,
  handleFormSubmit,
  handleClose,
  header,
}: EditBottlesBulkFormProps) {
  const { formatMessage } = useIntl();
  const bulk = useBulkForm(defaultValues);
  const { formState, handleSubmit, satisfiesRules, sharedControl } = bulk.form;
  const { dirtyFields, isDirty } = formState;
  const isSingle = items.length === 1;
  const isConsumed = bulk.status === BottleState.CONSUMED;
  const [isSaved, setIsSaved] = useState(false);
  const [scrollWindow] = useState(createScrollWindow);

  const save = (values: QueueItemValues) => {
    setIsSaved(true);
    handleFormSubmit(values, dirtyFields);
  };

  useConfirmClosing({
    isChanged: isDirty && !isSaved,
    title: messages.leaveWarningTitle,
    description: messages.leaveWarning,
    leave: handleClose,
  });

  return (
    <ScrollableStickyForm
      buttonText={formatMessage(messages.save)}
      disabled={!isDirty || !satisfiesRules}
      onScroll={({ nativeEvent }) => scrollWindow.scrollTo(nativeEvent.contentOffset.y)}
      onSubmit={() => void handleSubmit(save)()}
      scrollViewContentStyle={formStyles.screenContainer}
      scrollEventThrottle={16}
      submitting={isSaved}
    >
      <View ref={(view) => scrollWindow.setContent(view)} style={formStyles.formContainer}>
        <ScrollWindowContext value={scrollWindow}>
          {header(dirtyFields.status && isConsumed ? 1 : undefined)}
        </ScrollWindowContext>
        {isSingle && <BottleInformation bulk={bulk} />}
        <StorageInformation bulk={bulk} />
        {isConsumed && <ConsumptionSection control={sharedControl} excludeInCellarConsumptionTypes />}
        <PurchaseSection control={sharedControl} hasCost={isSingle} hasOrigin={!isConsumed} />
      </View>
    </ScrollableStickyForm>
  );
}

export const EditBottlesBulkForm = withConfirmationModal(EditBottlesBulkFormContent);
