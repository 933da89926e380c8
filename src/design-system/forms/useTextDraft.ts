import { useState } from 'react';

/**
 * The texts of a form that changes a stored record. Those that the member hasn't changed follow the record: when the form
 * opens it may be older than one changed elsewhere, and must not be sent back.
 */
export function useTextDraft<Field extends string>(held: Record<Field, string>) {
  type Texts = Partial<Record<Field, string>>;
  const [changes, setChanges] = useState<Texts>({});
  const [errors, setErrors] = useState<Texts>({});
  const [isRefused, setIsRefused] = useState(false);

  const fields = Object.keys(held) as Field[];
  const values = Object.fromEntries(fields.map((field) => [field, changes[field] ?? held[field]])) as typeof held;

  return {
    values,
    errors,
    isDirty: fields.some((field) => values[field] !== held[field]),
    /** Until the member changes something, saving would be refused again. */
    isRefused,
    change: (field: Field) => (text: string) => {
      setChanges((others) => ({ ...others, [field]: text === held[field] ? undefined : text }));
      setErrors((others) => ({ ...others, [field]: undefined }));
      setIsRefused(false);
    },
    showErrors: (refused: Texts) => {
      setErrors(refused);
      setIsRefused(Object.keys(refused).length > 0);
    },
  };
}
