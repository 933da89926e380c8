import { createContext, use, useLayoutEffect } from 'react';

/** Whether the buttons below a form wait for something that its content lacks. */
export const AreButtonsHeld = createContext(false);

export const HoldButtons = createContext<(areHeld: boolean) => void>(() => undefined);

/** For a part of a form without which its buttons would do the member doesn't know what. */
export function useHoldButtons(areHeld: boolean) {
  const hold = use(HoldButtons);
  useLayoutEffect(() => {
    hold(areHeld);
    return () => hold(false);
  }, [areHeld, hold]);
}
