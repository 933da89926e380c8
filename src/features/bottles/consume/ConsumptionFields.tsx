import type { ReactNode } from 'react';
import { useController, useFormState, useWatch, type Control, type UseFormReturn } from 'react-hook-form';
import { useIntl } from 'react-intl';

import type { ConsumptionTypeKey } from '@/constants/bottles';
import { formStyles } from '@/design-system/forms/formStyles';
import { ScreenSection } from '@/design-system/forms/ScreenSection';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import {
  checkIfIsConsumptionNoteConsumptionType,
  checkIfIsMoneyGatheredConsumptionType,
  checkIfIsPriceAndCurrencyConsumptionType,
  checkIfIsPurchaseNoteConsumptionType,
} from '@/store/collection/model/bottleForms/consumptionPredicates';
import { defineMessages } from '@/utils/defineMessages';
import { BottleCostAndCurrencyInput } from '@/widgets/bottles/fields/BottleCostAndCurrencyInput';
import { ConsumptionDateInput } from '@/widgets/bottles/fields/ConsumptionDateInput';
import { ConsumptionTypeInput } from '@/widgets/bottles/fields/ConsumptionTypeInput';
import { ConsumptionNoteInput } from '@/widgets/bottles/fields/notes/ConsumptionNoteInput';
import { PurchaseNoteInput } from '@/widgets/bottles/fields/notes/PurchaseNoteInput';
import type { ExcludedConsumptionTypes } from '@/widgets/bottles/fields/options/useConsumptionTypeInput';
import { messages as formMessages } from '@/widgets/bottles/form/messages';

import type { ConsumptionFormValues } from './useConsumptionSchema';

const messages = defineMessages({
  price: { defaultMessage: 'Price', id: 'b1zuN9KT' },
  soldFor: { defaultMessage: 'Sold For', id: 'edy/a8ey' },
});

type ConsumptionFieldsProps = {
  form: Pick<UseFormReturn<ConsumptionFormValues>, 'control' | 'resetField'>;
  wineId: number;
  excluded?: ExcludedConsumptionTypes;
  children?: ReactNode;
};

export function ConsumptionFields({ form, wineId, excluded, children }: ConsumptionFieldsProps) {
  const { formatMessage } = useIntl();
  const { control } = form;
  const { errors } = useFormState({ control });
  const iConsumptionType = useWatch({ control, name: 'consumptionType' });
  const kind = { iConsumptionType };
  const amount = { control, wineId };
  return (
    <ScreenSection isLast style={formStyles.section}>
      <Reason excluded={excluded} form={form} />
      {children}
      <Day control={control} />
      {checkIfIsPriceAndCurrencyConsumptionType(kind) && (
        <Amount {...amount} label={formatMessage(messages.price)} name="bottleCostAndCurrency" />
      )}
      {checkIfIsMoneyGatheredConsumptionType(kind) && (
        <Amount {...amount} label={formatMessage(messages.soldFor)} name="consumptionRevenueCostAndCurrency" />
      )}
      {checkIfIsPurchaseNoteConsumptionType(kind) && <PurchaseNote control={control} />}
      {checkIfIsConsumptionNoteConsumptionType(kind) && <ConsumptionNote control={control} />}
      {!!errors.root && <ErrorText>{errors.root.message}</ErrorText>}
    </ScreenSection>
  );
}

const AMOUNTS = ['bottleCostAndCurrency', 'consumptionRevenueCostAndCurrency'] as const;

function Reason({ form, excluded }: Pick<ConsumptionFieldsProps, 'form' | 'excluded'>) {
  const { control, resetField } = form;
  const { errors } = useFormState({ control });
  const { field, fieldState } = useController({ control, name: 'consumptionType' });

  const choose = (reason: ConsumptionTypeKey) => {
    if (reason === field.value) return;
    // The new reason may hide the amount, and a hidden error would block the form.
    for (const name of AMOUNTS) if (errors[name]) resetField(name);
    field.onChange(reason);
  };

  return <ConsumptionTypeInput {...excluded} error={fieldState.error?.message} onChange={choose} value={field.value} />;
}

type FieldProps = { control: Control<ConsumptionFormValues> };

function Day({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const { field, fieldState } = useController({ control, name: 'consumptionDate' });
  return (
    <ConsumptionDateInput
      error={fieldState.error?.message}
      label={formatMessage(formMessages.consumptionDateLabel)}
      onBlur={field.onBlur}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

type AmountProps = FieldProps & { name: (typeof AMOUNTS)[number]; label: string; wineId: number };

function Amount({ control, name, label, wineId }: AmountProps) {
  const screenName = useAppPathName();
  const { defaultValues } = useFormState({ control });
  const { field, fieldState } = useController({ control, name });
  return (
    <BottleCostAndCurrencyInput
      analyticsMeta={{ screen_name: screenName, iWine: String(wineId) }}
      defaultValue={{ cost: '', ...defaultValues?.[name] }}
      error={fieldState.error?.message}
      label={label}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

function PurchaseNote({ control }: FieldProps) {
  const { field, fieldState } = useController({ control, name: 'purchaseNote' });
  return <PurchaseNoteInput error={fieldState.error} onChange={field.onChange} value={field.value} />;
}

function ConsumptionNote({ control }: FieldProps) {
  const { field, fieldState } = useController({ control, name: 'consumptionNote' });
  return <ConsumptionNoteInput error={fieldState.error} onChange={field.onChange} value={field.value} />;
}
