import type { ReactNode } from 'react';
import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { NOTE_LENGTHS } from '@/constants/notes';
import { testBottleNoteInput, testDeliveryDateInputId, testPurchaseDateInputId } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { getStepperHeight } from '@/design-system/inputs/choices/Stepper';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { BottleFormValues } from '@/store/collection/model/bottleForms/bottleFormValues';

import { BottleCostAndCurrencyInput } from '../fields/BottleCostAndCurrencyInput';
import { BottleDateInput } from '../fields/BottleDateInput';
import { BottleSizeInput } from '../fields/BottleSizeInput';
import { ConsumptionDateInput } from '../fields/ConsumptionDateInput';
import { ConsumptionTypeInput } from '../fields/ConsumptionTypeInput';
import { InputQuantity } from '../fields/InputQuantity';
import { ConsumptionNoteInput } from '../fields/notes/ConsumptionNoteInput';
import { PurchaseNoteInput } from '../fields/notes/PurchaseNoteInput';
import { StoreInput } from '../fields/StoreInput';
import { FormSection } from './FormSection';
import { messages } from './messages';
import { linkedFields } from './useBottleForm';
import { useSharedDate } from './useSharedDate';

// Fields of the forms for new bottles (added by hand, queued or imported). Some are used by the edit forms too.

type FieldProps = {
  /** The `sharedControl` of the form. */
  control: Control<BottleFormValues>;
};

type QuantityFieldProps = FieldProps & { minValue?: number; disabled?: boolean };

export function QuantityField({ control, ...rest }: QuantityFieldProps) {
  const { field, fieldState } = useController({ control, name: 'quantity' });
  return (
    <InputQuantity
      {...rest}
      errorMessage={fieldState.error?.message}
      quantity={field.value}
      setQuantity={field.onChange}
    />
  );
}

type SizeFieldProps = FieldProps & { isBesideQuantity?: boolean };

export function SizeField({ control, isBesideQuantity }: SizeFieldProps) {
  const { field } = useController({ control, name: 'bottleSize' });
  const style = isBesideQuantity && { minHeight: getStepperHeight() };
  return <BottleSizeInput onChange={field.onChange} style={style} value={field.value} />;
}

export function BottleNoteField({ control, placeholder }: FieldProps & { placeholder?: string }) {
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const { field, fieldState } = useController({ control, name: 'bottleNote' });
  return (
    <InputWithLabel
      autoFocus={false}
      errorText={fieldState.error?.message}
      maxLength={NOTE_LENGTHS.BOTTLE}
      onBlur={field.onBlur}
      onChangeText={field.onChange}
      optional
      placeholder={placeholder ?? formatMessage(messages.notePlaceholder)}
      routeName={routeName}
      testID={testBottleNoteInput}
      title={formatMessage(messages.bottleNoteLabel)}
      value={field.value}
    />
  );
}

type ConsumptionSectionProps = FieldProps & { dateLabel?: string; excludeInCellarConsumptionTypes?: boolean };

export function ConsumptionSection({ control, dateLabel, excludeInCellarConsumptionTypes }: ConsumptionSectionProps) {
  const { formatMessage } = useIntl();
  const kind = useController({ control, name: 'consumptionType' });
  const date = useController({ control, name: 'consumptionDate' });
  const note = useController({ control, name: 'consumptionNote' });
  return (
    <FormSection title={formatMessage(messages.consumptionInformation)}>
      <ConsumptionTypeInput
        error={kind.fieldState.error?.message}
        excludeInCellarConsumptionTypes={excludeInCellarConsumptionTypes}
        onChange={kind.field.onChange}
        value={kind.field.value}
      />
      <ConsumptionDateInput
        error={date.fieldState.error?.message}
        label={dateLabel ?? formatMessage(messages.consumptionDateLabel)}
        onBlur={date.field.onBlur}
        onChange={date.field.onChange}
        value={date.field.value}
      />
      <ConsumptionNoteInput
        error={note.fieldState.error}
        onChange={note.field.onChange}
        startValue={note.formState.defaultValues?.consumptionNote}
        value={note.field.value}
      />
    </FormSection>
  );
}

type PurchaseSectionProps = FieldProps & {
  /** `false` for several purchases, which don't share a price. */
  hasCost?: boolean;
  /** `false` if only price and note are needed. */
  hasOrigin?: boolean;
  /** Shown in empty date fields, without becoming their value. */
  suggestedDay?: Date;
  /** For analytics. */
  iWine?: number;
};

export function PurchaseSection({
  control,
  hasCost = true,
  hasOrigin = true,
  suggestedDay,
  iWine,
}: PurchaseSectionProps) {
  const { formatMessage } = useIntl();
  return (
    <FormSection isLast title={formatMessage(messages.purchaseInformation)}>
      {hasOrigin && (
        <>
          <StoreField control={control} />
          <PurchaseDates control={control} suggestedDay={suggestedDay} />
        </>
      )}
      {hasCost && <CostField control={control} iWine={iWine} />}
      <PurchaseNoteField control={control} />
      <Callout variant="muted">{formatMessage(messages.purchaseNoteCallout)}</Callout>
    </FormSection>
  );
}

function StoreField({ control }: FieldProps) {
  const { field } = useController({ control, name: 'storeName' });
  const choose = (name: string) => {
    field.onChange(name);
    field.onBlur();
  };
  return <StoreInput onChange={choose} value={field.value} />;
}

/** If both dates are "Multiple", entering one sets both. */
function PurchaseDates({ control, suggestedDay }: Pick<PurchaseSectionProps, 'control' | 'suggestedDay'>): ReactNode {
  const { formatMessage } = useIntl();
  const purchase = useController({ control, name: 'purchaseDate', rules: linkedFields.purchaseDate });
  const delivery = useController({ control, name: 'deliveryDate', rules: linkedFields.deliveryDate });
  const dates = [
    { date: purchase, label: messages.purchaseDateLabel, testID: testPurchaseDateInputId },
    { date: delivery, label: messages.deliveryDate, testID: testDeliveryDateInputId },
  ];
  const { isForBoth, startChange } = useSharedDate(dates.map(({ date }) => date.field.value));

  return dates.map(({ date: { field, fieldState }, label, testID }) => (
    <BottleDateInput
      error={fieldState.error?.message}
      key={field.name}
      label={formatMessage(label)}
      onBlur={field.onBlur}
      onChange={(day) => (isForBoth(day) ? dates.forEach(({ date }) => date.field.onChange(day)) : field.onChange(day))}
      onFocus={startChange}
      suggestedDay={suggestedDay}
      testID={testID}
      value={field.value}
    />
  ));
}

type CostFieldProps = FieldProps & {
  /** For analytics. */
  iWine?: number;
  /** For analytics. Defaults to the current path. */
  screenName?: string;
};

export function CostField({ control, iWine, screenName }: CostFieldProps) {
  const pathName = useAppPathName();
  const { field, fieldState, formState } = useController({ control, name: 'bottleCostAndCurrency' });
  return (
    <BottleCostAndCurrencyInput
      analyticsMeta={{ screen_name: screenName ?? pathName, ...(iWine !== undefined && { iWine: String(iWine) }) }}
      defaultValue={formState.defaultValues?.bottleCostAndCurrency as typeof field.value}
      error={fieldState.error?.message}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

export function PurchaseNoteField({ control }: FieldProps) {
  const { field, fieldState, formState } = useController({ control, name: 'purchaseNote' });
  return (
    <PurchaseNoteInput
      error={fieldState.error}
      onChange={field.onChange}
      startValue={formState.defaultValues?.purchaseNote}
      value={field.value}
    />
  );
}
