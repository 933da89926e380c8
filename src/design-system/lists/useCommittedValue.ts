import { useLayoutEffect, useState } from 'react';

/**
 * The value of the last committed render. A FlashList records new rows while it renders: when React abandons that
 * render for a more urgent one, the list looks for rows that it doesn't have, and fails. Updates from a layout effect
 * are never abandoned.
 */
export function useCommittedValue<Value extends object>(value: Value): Value {
  const [committed, setCommitted] = useState(value);
  // eslint-disable-next-line react-hooks/set-state-in-effect -- see above
  useLayoutEffect(() => setCommitted(value), [value]);
  return committed;
}
