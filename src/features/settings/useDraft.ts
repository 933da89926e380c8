import { useState } from 'react';

/**
 * What the member changes in a form of settings. All of them are saved together, so those left alone follow what the app
 * holds: that may be older than a change made elsewhere when the form opens.
 */
export function useDraft<Values extends object>(held: Values) {
  const [changes, setChanges] = useState<Partial<Values>>({});
  return {
    values: { ...held, ...changes },
    change: (more: Partial<Values>) => setChanges((others) => ({ ...others, ...more })),
    reset: () => setChanges({}),
  };
}
