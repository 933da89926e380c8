import type { ComponentType } from 'react';
import { useController, type Control, type FieldPath, type FieldValues } from 'react-hook-form';

import { useAppPathName } from '@/navigation/currentRoute/useAppPathName';

import { InputWithLabel, type InputWithLabelProps } from '../inputs/InputWithLabel';

type FormInputProps<Values extends FieldValues> = InputWithLabelProps & {
  control: Control<Values>;
  name: FieldPath<Values>;
  /** Renders the field, for example `PasswordInput`. */
  Input?: ComponentType<InputWithLabelProps>;
};

/** A field bound to React Hook Form, with its validation error. */
export function FormInput<Values extends FieldValues>({
  control,
  name,
  Input = InputWithLabel,
  analyticsMeta,
  ...rest
}: FormInputProps<Values>) {
  const routeName = useAppPathName();
  const {
    field: { ref, ...field },
    fieldState,
  } = useController({ control, name });
  return (
    <Input
      autoCapitalize="none"
      autoCorrect={false}
      keyboardAccessory={null}
      multiline={false}
      ref={ref}
      {...rest}
      analyticsMeta={analyticsMeta && { ...analyticsMeta, is_filled: !!field.value }}
      errorText={fieldState.error?.message}
      onBlur={field.onBlur}
      onChangeText={field.onChange}
      routeName={routeName}
      value={field.value}
    />
  );
}
