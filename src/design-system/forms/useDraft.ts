import { useEffect, useState } from 'react';

/** Storage for changes that outlive the form. */
export type DraftStorage<Values> = {
  restored: Partial<Values> | undefined;
  save: (changes: Partial<Values>) => void;
  discard: () => void;
};

/**
 * The member's unsaved changes to a stored record. Untouched and reverted fields follow the record, which may be stale
 * when the form opens: all fields are saved together, and a stale value would overwrite a change made elsewhere.
 */
export function useDraft<Values extends object>(record: Values, storage?: DraftStorage<Values>) {
  const [changes, setChanges] = useState<Partial<Values>>(storage?.restored ?? {});

  useEffect(() => {
    if (Object.keys(changes).length) storage?.save(changes);
    else storage?.discard();
  }, [changes, storage]);

  const change = (more: Partial<Values>) =>
    setChanges((others) => {
      const all = { ...others, ...more };
      for (const field in all) if (all[field] === record[field]) delete all[field];
      return all;
    });

  return { values: { ...record, ...changes }, change, reset: () => setChanges({}) };
}
