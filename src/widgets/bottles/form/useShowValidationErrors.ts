import { useEffect } from 'react';
import type { FieldPath, FieldValues, FormState, UseFormTrigger } from 'react-hook-form';

type ValidatedForm<Values extends FieldValues> = {
  brokenFields: readonly FieldPath<Values>[];
  formState: FormState<Values>;
  trigger: UseFormTrigger<Values>;
};

/**
 * For forms whose button is disabled while a field is invalid: shows errors immediately, also those of the initial
 * values. Validates only invalid fields, because validation clears the service's errors.
 */
export function useShowValidationErrors<Values extends FieldValues>({
  brokenFields,
  formState: { errors },
  trigger,
}: ValidatedForm<Values>) {
  'use no memo'; // `errors` can be mutated in place.
  // No error while the member hasn't selected any bottles yet.
  const withoutError = brokenFields.filter((field) => field !== 'iBottles' && !errors[field]).join();
  useEffect(() => {
    if (withoutError) void trigger(withoutError.split(',') as FieldPath<Values>[]);
  }, [withoutError, trigger]);
}
