import { useEffect } from 'react';
import type { FieldPath, FieldValues, FormState, UseFormTrigger } from 'react-hook-form';

type JudgedForm<Values extends FieldValues> = {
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
}: JudgedForm<Values>) {
  'use no memo'; // The errors stay the same object while they change.
  // That bottles are still to be selected is no mistake.
  const silent = brokenFields.filter((field) => field !== 'iBottles' && !errors[field]).join();
  useEffect(() => {
    if (silent) void trigger(silent.split(',') as FieldPath<Values>[]);
  }, [silent, trigger]);
}
