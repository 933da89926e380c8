import { useEffect, useEffectEvent } from 'react';

import { watchBackKey } from '.';

/** Turning back runs `onLeave`, if there is one, and the screen below stays. */
export function useBackKey(onLeave: (() => void) | undefined) {
  const leave = useEffectEvent(() => onLeave?.());
  const canLeave = !!onLeave;
  useEffect(() => {
    if (!canLeave) return undefined;
    return watchBackKey(() => {
      leave();
      return true;
    });
  }, [canLeave]);
}
