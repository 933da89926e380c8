import type { ReactNode } from 'react';
import { useController, useWatch } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { BottleState } from '@/constants/bottles';
import { testDeliveryDateInputId, testPurchaseDateInputId } from '@/constants/testIds';
import { Spacing } from '@/design-system/theme/spacing';
import type { FormDate } from '@/store/collection/model/bottleForms/bottleFormValues';
import { BottleBinInput } from '@/widgets/bottles/fields/BottleBinInput';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { BottleLocationInput } from '@/widgets/bottles/fields/BottleLocationInput';
import { BottleSizeInput } from '@/widgets/bottles/fields/BottleSizeInput';
import { BottleStatusInput } from '@/widgets/bottles/fields/BottleStatusInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { messages } from '@/widgets/bottles/form/messages';
import { linkedFields } from '@/widgets/bottles/form/useBottleForm';
import { useSharedDate } from '@/widgets/bottles/form/useSharedDate';

import type { EditBottlesForm } from './useEditBottlesForm';

// The fields of both screens that edit bottles. Where the bottles differ, a field shows "Multiple".

export type FieldProps = { edit: EditBottlesForm };

export function StatusField({ edit }: FieldProps) {
  const { field, fieldState } = useController({ control: edit.form.control, name: 'status' });
  return (
    <BottleStatusInput
      error={fieldState.error}
      onChange={(next) => edit.onBottleStatusChange(field.value, next)}
      value={field.value}
    />
  );
}

export function SizeField({ edit }: FieldProps) {
  const { field, fieldState } = useController({ control: edit.form.control, name: 'bottleSize' });
  return <BottleSizeInput error={fieldState.error} onChange={field.onChange} placeholder="" value={field.value} />;
}

export function PlaceFields({ edit }: FieldProps) {
  const { control } = edit.form;
  const location = useController({ control, name: 'location', rules: linkedFields.location });
  const bin = useController({ control, name: 'bin', rules: linkedFields.bin });
  const { defaultValues } = location.formState;
  if (edit.status !== BottleState.IN_MY_CELLAR) return null;
  return (
    <>
      <BottleLocationInput
        defaultValue={defaultValues?.location}
        error={location.fieldState.error?.message}
        onChange={location.field.onChange}
        placeholder=""
        value={location.field.value}
      />
      <BottleBinInput
        defaultValue={defaultValues?.bin}
        error={bin.fieldState.error?.message}
        onChange={bin.field.onChange}
        placeholder=""
        selectedLocation={location.field.value}
        value={bin.field.value}
      />
    </>
  );
}

export function StoreField({ edit, placeholder }: FieldProps & { placeholder?: string }) {
  const { field, fieldState, formState } = useController({ control: edit.form.control, name: 'storeName' });
  return (
    <StoreInput
      defaultValue={formState.defaultValues?.storeName}
      error={fieldState.error?.message}
      onChange={field.onChange}
      placeholder={placeholder}
      value={field.value}
    />
  );
}

const OTHER_DATE = { purchaseDate: 'deliveryDate', deliveryDate: 'purchaseDate' } as const;

function PurchaseDay({ edit, name, label }: FieldProps & { name: keyof typeof OTHER_DATE; label: string }) {
  const { control, setValue } = edit.form;
  const { field, fieldState } = useController({ control, name, rules: linkedFields[name] });
  const otherDate = useWatch({ control, name: OTHER_DATE[name] });

  const { isForBoth, startChange } = useSharedDate([field.value, otherDate]);

  const choose = (date: FormDate) => {
    // Not marked as dirty, so not sent: the bottles keep theirs.
    if (isForBoth(date)) setValue(OTHER_DATE[name], date);
    field.onChange(date);
  };

  return (
    <BottleDateInput
      error={fieldState.error?.message}
      label={label}
      onBlur={field.onBlur}
      onChange={choose}
      onFocus={startChange}
      testID={name === 'purchaseDate' ? testPurchaseDateInputId : testDeliveryDateInputId}
      value={field.value}
    />
  );
}

/** If the bottles differ in both dates, choosing one also fills in the other. */
export function PurchaseDates({ edit }: FieldProps) {
  const { formatMessage } = useIntl();
  return (
    <>
      <PurchaseDay edit={edit} label={formatMessage(messages.purchaseDateLabel)} name="purchaseDate" />
      <PurchaseDay edit={edit} label={formatMessage(messages.deliveryDate)} name="deliveryDate" />
    </>
  );
}

/** Read-only rows, spaced like the fields around them. */
export const ReadOnlyRows = ({ children }: { children: ReactNode }) => <View style={styles.readOnly}>{children}</View>;

// Offsets the padding that the rows have for their separators.
const styles = StyleSheet.create({ readOnly: { marginVertical: -Spacing.baseAndAHalf } });
