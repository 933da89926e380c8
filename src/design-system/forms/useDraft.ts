import { useEffect, useState } from 'react';

/** Where the changes outlive the form. */
export type KeptChanges<Values> = {
  found: Partial<Values> | undefined;
  keep: (changes: Partial<Values>) => void;
  drop: () => void;
};

/**
 * What the member changes in a form over a stored record. All fields are saved together, so those left alone, or changed
 * back, follow the record: when the form opens it may be older than a change made elsewhere, and must not be sent back.
 */
export function useDraft<Values extends object>(record: Values, kept?: KeptChanges<Values>) {
  const [changes, setChanges] = useState<Partial<Values>>(kept?.found ?? {});

  useEffect(() => {
    if (Object.keys(changes).length) kept?.keep(changes);
    else kept?.drop();
  }, [changes, kept]);

  const change = (more: Partial<Values>) =>
    setChanges((others) => {
      const all = { ...others, ...more };
      for (const field in all) if (all[field] === record[field]) delete all[field];
      return all;
    });

  return { values: { ...record, ...changes }, change, reset: () => setChanges({}) };
}
