import { useController } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { BottleState } from '@/constants/bottles';
import { NO_BIN_LABEL } from '@/constants/locations';
import { ROUTES } from '@/constants/routes';
import { CardListItem } from '@/design-system/lists/CardListItem';
import { BottleNoteInput } from '@/widgets/bottles/fields/notes/BottleNoteInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { ConsumptionSection, CostField, PurchaseNoteField } from '@/widgets/bottles/form/sharedFields';

import { detailsMessages } from '../detailsMessages';
import {
  PlaceFields,
  PurchaseDates,
  ReadOnlyRows,
  SizeField,
  StatusField,
  StoreField,
  type FieldProps,
} from './fields';
import type { BottleDetailsLabelValues } from './useBottleDetailsLabelValues';

type EditFormContentProps = FieldProps & { wineId: number; values: BottleDetailsLabelValues };

export function EditFormContent({ edit, wineId, values }: EditFormContentProps) {
  const { formatMessage } = useIntl();
  const { sharedControl } = edit.form;
  const isConsumed = edit.status === BottleState.CONSUMED;
  return (
    <>
      {isConsumed && <ConsumptionSection control={sharedControl} dateLabel={formatMessage(detailsMessages.date)} />}
      <FormSection title={formatMessage(detailsMessages.storageInformation)}>
        <StatusField edit={edit} />
        <PlaceFields edit={edit} />
        {isConsumed && (
          <ReadOnlyRows>
            <CardListItem label={formatMessage(formMessages.locationLabel)} value={values.locationLabel} />
            <CardListItem
              label={formatMessage(formMessages.binLabel)}
              value={values.binLabel || NO_BIN_LABEL}
              withTopBorder={!!values.locationLabel}
            />
          </ReadOnlyRows>
        )}
      </FormSection>
      <FormSection title={formatMessage(formMessages.bottleInformation)}>
        <SizeField edit={edit} />
        <ReadOnlyRows>
          <CardListItem label={formatMessage(detailsMessages.bottleIdLabel)} value={edit.iBottles.join(', ')} />
        </ReadOnlyRows>
        <BottleNote edit={edit} />
      </FormSection>
      <FormSection title={formatMessage(formMessages.purchaseInformation)}>
        <PurchaseDates edit={edit} />
        <StoreField edit={edit} placeholder="" />
        <CostField control={sharedControl} iWine={wineId} screenName={ROUTES.BOTTLE_DETAILS_REDESIGN} />
        <PurchaseNoteField control={sharedControl} />
      </FormSection>
    </>
  );
}

function BottleNote({ edit }: FieldProps) {
  const { field, fieldState, formState } = useController({ control: edit.form.control, name: 'bottleNote' });
  // The service accepts none for consumed bottles: they keep theirs.
  const isReadOnly = edit.status === BottleState.CONSUMED;
  return (
    <BottleNoteInput
      disabled={isReadOnly}
      error={fieldState.error}
      onChange={field.onChange}
      startValue={formState.defaultValues?.bottleNote}
      value={isReadOnly ? formState.defaultValues?.bottleNote : field.value}
    />
  );
}
