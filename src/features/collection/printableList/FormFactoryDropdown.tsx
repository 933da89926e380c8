import { useController, type Control } from 'react-hook-form';

import { DropDown } from '@/design-system/forms/DropDown';
import { useCustomTheme } from '@/design-system/theme/useCustomTheme';

import type { DropdownField } from './formFields';
import type { PrintWineListForm } from './printWineListForm';
import { useFormatLabel } from './useFormatLabel';

type FormFactoryDropdownProps = { item: DropdownField; control: Control<PrintWineListForm>; isDisabled?: boolean };

export function FormFactoryDropdown({ item, control, isDisabled }: FormFactoryDropdownProps) {
  const { colors } = useCustomTheme();
  const formatLabel = useFormatLabel();
  const { field } = useController({ control, name: item.fieldName });
  const label = formatLabel(item.label);
  const options = item.fields.map((option) => ({
    value: option.value,
    label: formatLabel(option.label, option.meta),
  }));
  const chosen = options.find(({ value }) => value === field.value)?.label;
  return (
    <DropDown
      disabled={isDisabled}
      getValueLabel={() => chosen}
      label={label}
      options={options}
      // The field shows its placeholder if the value is empty, which is a valid option here.
      placeholder={chosen}
      placeholderStyle={!isDisabled && { color: colors.gray[900] }}
      setValue={field.onChange}
      title={label}
      value={field.value}
    />
  );
}
