import { useController, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';

import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import { BottleState, MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { NOTE_LENGTHS } from '@/constants/notes';
import { testBottleNoteInput, testDeliveryDateInputId, testPurchaseDateInputId } from '@/constants/testIds';
import { Callout } from '@/design-system/callouts/Callout';
import { getStepperHeight } from '@/design-system/inputs/choices/Stepper';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { convertDateToStringWithoutTime, getWeekFromToday } from '@/localisation/dates';
import { defineMessages } from '@/utils/defineMessages';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleCostAndCurrencyInput } from '@/widgets/bottles/fields/BottleCostAndCurrencyInput';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleSizeInput } from '@/widgets/bottles/fields/BottleSizeInput';
import { BottleStatusInput } from '@/widgets/bottles/fields/BottleStatusInput';
import { ConsumptionTypeInput } from '@/widgets/bottles/fields/ConsumptionTypeInput';
import { InputQuantity } from '@/widgets/bottles/fields/InputQuantity';
import { ConsumptionNoteInput } from '@/widgets/bottles/fields/notes/ConsumptionNoteInput';
import { PurchaseNoteInput } from '@/widgets/bottles/fields/notes/PurchaseNoteInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { FormSection } from '@/widgets/bottles/form/FormSection';
import { HalfWidthRow } from '@/widgets/bottles/form/HalfWidthRow';
import { messages as formMessages } from '@/widgets/bottles/form/messages';
import { linkedFields } from '@/widgets/bottles/form/useBottleForm';

import type { BulkForm } from './useBulkForm';

const messages = defineMessages({ storageInformation: { defaultMessage: 'Storage Information', id: 'GbGvCewe' } });

type SectionProps = { bulk: BulkForm };

export function BottleInformation({ bulk: { form, status } }: SectionProps) {
  const { control } = form;
  const { formatMessage } = useIntl();
  const routeName = useAppPathName();
  const quantity = useController({ control, name: 'quantity' });
  const { field: size } = useController({ control, name: 'bottleSize' });
  const note = useController({ control, name: 'bottleNote' });
  return (
    <FormSection title={formatMessage(formMessages.bottleInformation)}>
      <HalfWidthRow>
        <InputQuantity
          disabled={status === BottleState.CONSUMED}
          errorMessage={quantity.fieldState.error?.message}
          minValue={1}
          quantity={quantity.field.value}
          setQuantity={quantity.field.onChange}
        />
        <BottleSizeInput onChange={size.onChange} style={{ height: getStepperHeight() }} value={size.value} />
      </HalfWidthRow>
      <InputWithLabel
        autoFocus={false}
        errorText={note.fieldState.error?.message}
        maxLength={NOTE_LENGTHS.BOTTLE}
        onBlur={note.field.onBlur}
        onChangeText={note.field.onChange}
        optional
        placeholder={formatMessage(formMessages.notePlaceholder)}
        routeName={routeName}
        testID={testBottleNoteInput}
        title={formatMessage(formMessages.bottleNoteLabel)}
        value={note.field.value}
      />
      <Callout variant="muted">{formatMessage(formMessages.bottleNoteCallout)}</Callout>
    </FormSection>
  );
}

export function StorageInformation({ bulk: { form, status, chooseStatus } }: SectionProps) {
  const { control } = form;
  const { formatMessage } = useIntl();
  const { field: location } = useController({ control, name: 'location' });
  const { field: bin } = useController({ control, name: 'bin' });
  return (
    <FormSection title={formatMessage(messages.storageInformation)}>
      <BottleStatusInput
        onChange={chooseStatus}
        placeholder={status === undefined ? formatMessage(formMessages.multiple) : undefined}
        value={status}
      />
      {status === BottleState.IN_MY_CELLAR && (
        <HalfWidthRow>
          <BottleLocationInput onChange={location.onChange} value={location.value} />
          <BottleBinInput onChange={bin.onChange} selectedLocation={location.value} value={bin.value} />
        </HalfWidthRow>
      )}
    </FormSection>
  );
}

export function ConsumptionInformation({ bulk: { form } }: SectionProps) {
  const { control } = form;
  const { formatMessage } = useIntl();
  const { field: kind } = useController({ control, name: 'consumptionType' });
  const { field: date } = useController({ control, name: 'consumptionDate' });
  const note = useController({ control, name: 'consumptionNote' });
  return (
    <FormSection title={formatMessage(formMessages.consumptionInformation)}>
      <ConsumptionTypeInput excludeInCellarConsumptionTypes onChange={kind.onChange} value={kind.value} />
      <BottleDateInput
        label={formatMessage(formMessages.consumptionDateLabel)}
        maxDate={convertDateToStringWithoutTime(getWeekFromToday())}
        onBlur={date.onBlur}
        onChange={date.onChange}
        value={date.value}
      />
      <ConsumptionNoteInput error={note.fieldState.error} onChange={note.field.onChange} value={note.field.value} />
    </FormSection>
  );
}

const OTHER_DATE = { purchaseDate: 'deliveryDate', deliveryDate: 'purchaseDate' } as const;

type PurchaseDayProps = SectionProps & { name: keyof typeof OTHER_DATE; label: string; testID: string };

/** Items that differ in both dates and get one of them get the other with it. */
function PurchaseDay({ bulk: { form }, name, ...rest }: PurchaseDayProps) {
  const { control, setValue } = form;
  const { field, fieldState } = useController({ control, name, rules: linkedFields[name] });
  const otherDate = useWatch({ control, name: OTHER_DATE[name] });

  const choose = (date: Date) => {
    const areBothMixed = [field.value, otherDate].every((value) => value === MULTIPLE_BOTTLE_DEFAULT_VALUE);
    if (areBothMixed) setValue(OTHER_DATE[name], date, { shouldDirty: true });
    field.onChange(date);
  };

  return (
    <BottleDateInput
      {...rest}
      error={fieldState.error?.message}
      onBlur={field.onBlur}
      onChange={choose}
      value={field.value}
    />
  );
}

export function PurchaseInformation({ bulk, isSingle }: SectionProps & { isSingle: boolean }) {
  const { control } = bulk.form;
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { field: store, formState } = useController({ control, name: 'storeName' });
  const price = useController({ control, name: 'bottleCostAndCurrency' });
  const note = useController({ control, name: 'purchaseNote' });
  return (
    <FormSection isLast title={formatMessage(formMessages.purchaseInformation)}>
      {bulk.status !== BottleState.CONSUMED && (
        <>
          <StoreInput onChange={store.onChange} value={store.value} />
          <PurchaseDay
            bulk={bulk}
            label={formatMessage(formMessages.purchaseDateLabel)}
            name="purchaseDate"
            testID={testPurchaseDateInputId}
          />
          <PurchaseDay
            bulk={bulk}
            label={formatMessage(formMessages.deliveryDate)}
            name="deliveryDate"
            testID={testDeliveryDateInputId}
          />
        </>
      )}
      {isSingle && (
        <BottleCostAndCurrencyInput
          analyticsMeta={{ screen_name: screenName }}
          defaultValue={formState.defaultValues?.bottleCostAndCurrency as typeof price.field.value}
          error={price.fieldState.error?.message}
          onChange={price.field.onChange}
          value={price.field.value}
        />
      )}
      <PurchaseNoteInput error={note.fieldState.error} onChange={note.field.onChange} value={note.field.value} />
      <Callout variant="muted">{formatMessage(formMessages.purchaseNoteCallout)}</Callout>
    </FormSection>
  );
}
