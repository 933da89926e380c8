import { useLayoutEffect, useState } from 'react';

/**
 * The values of the last drawing that React has brought to its end. A list takes note of new rows while it draws them:
 * when React gives that drawing up for something more urgent, the list looks for rows that it doesn't have, and fails.
 * What follows from a layout effect is never given up.
 */
export function useCommittedValue<Value extends object>(value: Value): Value {
  const [committed, setCommitted] = useState(value);
  // eslint-disable-next-line react-hooks/set-state-in-effect -- see above
  useLayoutEffect(() => setCommitted(value), [value]);
  return committed;
}
