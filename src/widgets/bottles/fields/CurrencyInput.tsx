import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import { DropDown } from '@/design-system/forms/DropDown';
import { defineMessages } from '@/utils/defineMessages';

import { useCurrencyInput } from './options/useCurrencyInput';

const messages = defineMessages({
  label: { defaultMessage: 'Currency', id: '55hdQy4u' },
  search: { defaultMessage: 'Search by Currency', id: 'RLwjOGyN' },
});

const DEFAULT_CURRENCY = 'USD';

type CurrencyInputProps = {
  /** A currency code, as is `defaultValue`. */
  value?: string;
  onChange?: (currency: string) => void;
  /** The currency before the edit, which is marked in the list. */
  defaultValue?: string;
  selectSheetPlaceholder?: string;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

export function CurrencyInput({
  value,
  onChange,
  defaultValue = DEFAULT_CURRENCY,
  selectSheetPlaceholder,
  ...rest
}: CurrencyInputProps) {
  const { formatMessage } = useIntl();
  const { options } = useCurrencyInput();
  const label = formatMessage(messages.label);
  return (
    <DropDown
      {...rest}
      addNew={false}
      defaultValue={defaultValue}
      label={label}
      options={options}
      selectSheetPlaceholder={selectSheetPlaceholder ?? formatMessage(messages.search)}
      selectSheetType="SelectListAndTextInput"
      setValue={onChange}
      title={label}
      value={value || DEFAULT_CURRENCY}
    />
  );
}
