import type { Control } from 'react-hook-form';

import { FormFactoryCheckbox } from './FormFactoryCheckbox';
import { FormFactoryDropdown } from './FormFactoryDropdown';
import { FIELD_KINDS, type FormField } from './formFields';
import type { PrintWineListForm } from './printWineListForm';

type FormFieldRequest = { item: FormField; control: Control<PrintWineListForm>; isDisabled?: boolean };

export function getFormField({ item, ...rest }: FormFieldRequest) {
  if (item.kind === FIELD_KINDS.DROPDOWN) return <FormFactoryDropdown {...rest} item={item} key={item.fieldName} />;
  if (item.kind === FIELD_KINDS.CHECKBOX) return <FormFactoryCheckbox {...rest} item={item} key={item.fieldName} />;
  return null;
}
