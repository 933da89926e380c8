import { useState } from 'react';

import { useDraft, type DraftStorage } from './useDraft';

/** `useDraft` for text fields, with the errors that the service returned for them. */
export function useTextDraft<Field extends string>(
  record: Record<Field, string>,
  storage?: DraftStorage<Record<Field, string>>,
) {
  type Texts = Partial<Record<Field, string>>;
  const { values, change } = useDraft(record, storage);
  const [errors, setErrors] = useState<Texts>({});
  const [isRejected, setIsRejected] = useState(false);

  return {
    values,
    errors,
    isDirty: (Object.keys(record) as Field[]).some((field) => values[field] !== record[field]),
    /** Until the next change, saving would fail again. */
    isRejected,
    change: (field: Field) => (text: string) => {
      change({ [field]: text } as Texts);
      setErrors((others) => ({ ...others, [field]: undefined }));
      setIsRejected(false);
    },
    showErrors: (newErrors: Texts) => {
      setErrors(newErrors);
      setIsRejected(Object.keys(newErrors).length > 0);
    },
  };
}
