import { createContext, use, useLayoutEffect } from 'react';

/** Whether the buttons below a form wait for something that its content lacks. */
export const AreButtonsDisabled = createContext(false);

export const DisableButtons = createContext<(areHeld: boolean) => void>(() => undefined);

/** For a part of a form without which its buttons would do the member doesn't know what. */
export function useDisableButtons(areHeld: boolean) {
  const hold = use(DisableButtons);
  useLayoutEffect(() => {
    hold(areHeld);
    return () => hold(false);
  }, [areHeld, hold]);
}
