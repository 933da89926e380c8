import { useEffect, useState } from 'react';

/** Storage for changes that outlive the form. */
export type KeptChanges<Values> = {
  found: Partial<Values> | undefined;
  keep: (changes: Partial<Values>) => void;
  drop: () => void;
};

/**
 * The member's unsaved changes to a stored record. Untouched and reverted fields follow the record, which may be stale
 * when the form opens: all fields are saved together, and a stale value would overwrite a change made elsewhere.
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
