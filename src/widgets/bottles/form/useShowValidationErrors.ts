import { useEffect } from 'react';
import type { FieldPath, FieldValues, FormState, UseFormTrigger } from 'react-hook-form';

type ValidatedForm<Values extends FieldValues> = {
  brokenFields: readonly FieldPath<Values>[];
  formState: FormState<Values>;
  trigger: UseFormTrigger<Values>;
};

/**
 * For forms whose button is off while a field breaks a rule: it says so at once, also when the form starts like that. Only
 * such fields are judged, since that takes away what the service has said about them.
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
