import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useIntl } from 'react-intl';

import type { AnalyticsMeta } from '@/analytics/AnalyticsMeta';
import { MULTIPLE_BOTTLE_DEFAULT_VALUE } from '@/constants/bottles';
import { DropDown } from '@/design-system/forms/DropDown';
import type { SelectOption } from '@/design-system/lists/SelectOption';

import { messages } from '../form/messages';

export type NameInputProps = {
  /** "Multiple" if the form's bottles differ. */
  value?: string;
  onChange?: (name: string) => void;
  /** The saved name, tagged as current in the list. */
  defaultValue?: string;
  label?: string;
  placeholder?: string;
  selectSheetPlaceholder?: string;
  addNew?: boolean;
  disabled?: boolean;
  error?: string;
  style?: StyleProp<ViewStyle>;
};

type NameDropDownProps = NameInputProps & {
  label: string;
  options: readonly SelectOption<string>[];
  handleAddNew: (created: { newOption: string }) => void;
  callout: ReactNode;
  analyticsMeta: AnalyticsMeta;
  testID: string;
};

/** Drop-down of the member's locations, bins or stores. */
export function NameDropDown({ value, onChange, placeholder, addNew = true, ...rest }: NameDropDownProps) {
  const { formatMessage } = useIntl();
  const isMixed = value === MULTIPLE_BOTTLE_DEFAULT_VALUE;
  return (
    <DropDown
      {...rest}
      addNew={addNew}
      placeholder={isMixed ? formatMessage(messages.multiple) : placeholder}
      selectSheetType="SelectListAndTextInput"
      setValue={onChange}
      title={rest.label}
      value={isMixed ? undefined : value}
    />
  );
}
