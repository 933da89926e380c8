import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { testBottleCostInput } from '@/constants/testIds';
import { InputWithLabel } from '@/design-system/inputs/InputWithLabel';
import { Spacing } from '@/design-system/theme/spacing';
import type { CostAndCurrency } from '@/store/collection/model/bottleForms/bottleFormValues';
import { defineMessages } from '@/utils/defineMessages';

import { CurrencyInput } from './CurrencyInput';

const messages = defineMessages({ label: { defaultMessage: 'Cost (per bottle)', id: 'ds2mg5qQ' } });

const NO_COST: CostAndCurrency = { cost: '', currency: 'USD' };

type BottleCostAndCurrencyInputProps = {
  value?: CostAndCurrency;
  onChange?: (value: CostAndCurrency) => void;
  /** Its currency is marked as the current one in the list. */
  defaultValue?: CostAndCurrency;
  label?: string;
  error?: string;
  style?: StyleProp<ViewStyle>;
  analyticsMeta?: AnalyticsMeta;
};

export function BottleCostAndCurrencyInput({
  value = NO_COST,
  onChange,
  defaultValue,
  label,
  error,
  style,
  analyticsMeta,
}: BottleCostAndCurrencyInputProps) {
  const { formatMessage } = useIntl();
  return (
    <View style={[styles.row, style]}>
      <InputWithLabel
        alwaysPassByValue
        analyticsMeta={analyticsMeta}
        autoFocus={false}
        containerStyle={styles.cost}
        errorText={error}
        keyboardType="numeric"
        multiline={false}
        onChangeText={(cost) => onChange?.({ ...value, cost })}
        testID={testBottleCostInput}
        title={label ?? formatMessage(messages.label)}
        value={value.cost}
      />
      <View style={styles.currency}>
        <CurrencyInput
          defaultValue={defaultValue?.currency}
          onChange={(currency) => onChange?.({ ...value, currency })}
          value={value.currency}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // With enlarged text, the currency wraps below the cost.
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.large },
  cost: { flexBasis: 160, flexGrow: 1 },
  currency: { flexBasis: 120, flexGrow: 1 },
});
