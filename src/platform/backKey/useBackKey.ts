import { useEffect, useEffectEvent } from 'react';

import { watchBackKey } from '.';

/** For overlays: while `onLeave` is given, the back key runs it instead of closing the screen below. */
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
