import { useState } from 'react';

import { useDraft, type KeptChanges } from './useDraft';

/** `useDraft` for text fields, with the errors that the service returned for them. */
export function useTextDraft<Field extends string>(
  record: Record<Field, string>,
  kept?: KeptChanges<Record<Field, string>>,
) {
  type Texts = Partial<Record<Field, string>>;
  const { values, change } = useDraft(record, kept);
  const [errors, setErrors] = useState<Texts>({});
  const [isRefused, setIsRefused] = useState(false);

  return {
    values,
    errors,
    isDirty: (Object.keys(record) as Field[]).some((field) => values[field] !== record[field]),
    /** Until the next change, saving would fail again. */
    isRefused,
    change: (field: Field) => (text: string) => {
      change({ [field]: text } as Texts);
      setErrors((others) => ({ ...others, [field]: undefined }));
      setIsRefused(false);
    },
    showErrors: (refused: Texts) => {
      setErrors(refused);
      setIsRefused(Object.keys(refused).length > 0);
    },
  };
}
