import { useController, type Control } from 'react-hook-form';
import { View } from 'react-native';

import { CheckboxItem } from '@/design-system/forms/CheckboxItem';
import { InputLabel } from '@/design-system/inputs/InputLabel';

import type { CheckboxField } from './formFields';
import type { PrintWineListForm } from './printWineListForm';
import { useFormatLabel } from './useFormatLabel';

type FormFactoryCheckboxProps = { item: CheckboxField; control: Control<PrintWineListForm>; isDisabled?: boolean };

type RowProps = Omit<FormFactoryCheckboxProps, 'item'> & { item: CheckboxField['fields'][number] };

function CheckboxRow({ item: { id, label }, control, isDisabled }: RowProps) {
  const formatLabel = useFormatLabel();
  const { field } = useController({ control, name: id });
  const isOn = field.value !== -1;
  return (
    <CheckboxItem
      checked={isOn}
      disabled={isDisabled}
      label={formatLabel(label)}
      onPress={() => field.onChange(isOn ? -1 : 1)}
    />
  );
}

export function FormFactoryCheckbox({ item, control, isDisabled }: FormFactoryCheckboxProps) {
  const label = useFormatLabel()(item.label);
  return (
    <View>
      {!!label && <InputLabel>{label}</InputLabel>}
      {item.fields.map((box) => (
        <CheckboxRow control={control} isDisabled={isDisabled} item={box} key={box.id} />
      ))}
    </View>
  );
}
