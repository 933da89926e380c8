import { useController, type Control } from 'react-hook-form';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { testBottleCostInput } from '@/constants/testIds';
import { DropDown } from '@/design-system/forms/DropDown';
import { ErrorText } from '@/design-system/inputs/ErrorText';
import { InputLabel } from '@/design-system/inputs/InputLabel';
import { TextInput } from '@/design-system/inputs/TextInput';
import { Spacing } from '@/design-system/theme/spacing';
import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';
import type { PurchaseFormValues } from '@/store/collection/model/bottleForms/buyingPayloads';
import { defineMessages } from '@/utils/defineMessages';
import { BottleDateInput } from '@/widgets/bottles/fields/BottleDateInput';
import { useCurrencyInput } from '@/widgets/bottles/fields/options/useCurrencyInput';
import { StoreInput } from '@/widgets/bottles/fields/StoreInput';
import { linkedFields } from '@/widgets/bottles/form/useBottleForm';

const messages = defineMessages({
  price: { defaultMessage: 'Price (per bottle)', id: 'uapXAK4b' },
  currency: { defaultMessage: 'Currency', id: '55hdQy4u' },
});

type FieldProps = { control: Control<PurchaseFormValues> };

export function StoreField({ control, defaultValue }: FieldProps & { defaultValue?: string }) {
  const { field, fieldState } = useController({ control, name: 'storeName' });
  return (
    <StoreInput
      defaultValue={defaultValue}
      error={fieldState.error?.message}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

export function DayField({
  control,
  name,
  label,
}: FieldProps & { name: 'purchaseDate' | 'deliveryDate'; label: string }) {
  const { field, fieldState } = useController({ control, name, rules: linkedFields[name] });
  return (
    <BottleDateInput
      error={fieldState.error?.message}
      label={label}
      onBlur={field.onBlur}
      onChange={field.onChange}
      value={field.value}
    />
  );
}

export function PriceField({ control }: FieldProps) {
  const { formatMessage } = useIntl();
  const screenName = useAppPathName();
  const { currencies, options, analyticsMeta } = useCurrencyInput();
  const cost = useController({ control, name: 'bottleCost' });
  const currency = useController({ control, name: 'bottleCostCurrency' });
  const errors = [cost.fieldState.error?.message, currency.fieldState.error?.message].filter(Boolean);

  const chooseCurrency = (code: string) =>
    currency.field.onChange(currencies.find(({ CurrencyCode }) => CurrencyCode === code));

  return (
    <View>
      <InputLabel>{formatMessage(messages.price)}</InputLabel>
      <View style={styles.row}>
        <TextInput
          accessibilityLabel={formatMessage(messages.price)}
          alwaysPassByValue
          analyticsMeta={{ screen_name: screenName }}
          contentStyle={styles.half}
          error={!!cost.fieldState.error}
          keyboardType="numeric"
          onBlur={cost.field.onBlur}
          onChangeText={cost.field.onChange}
          testID={testBottleCostInput}
          value={cost.field.value}
        />
        <View style={styles.half}>
          <DropDown
            analyticsMeta={analyticsMeta}
            error={!!currency.fieldState.error}
            options={options}
            setValue={chooseCurrency}
            title={formatMessage(messages.currency)}
            value={currency.field.value.CurrencyCode}
          />
        </View>
      </View>
      {errors.map((error) => (
        <ErrorText key={error}>{error}</ErrorText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: Spacing.large }, half: { flex: 1 } });
