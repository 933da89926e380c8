import { createContext, use, useLayoutEffect } from 'react';

/** Whether the buttons below a form wait for something that its content lacks. */
export const AreButtonsDisabled = createContext(false);

export const DisableButtons = createContext<(areDisabled: boolean) => void>(() => undefined);

/** Disables the buttons in a form's footer, for example until the member can see what they act on. */
export function useDisableButtons(areDisabled: boolean) {
  const disable = use(DisableButtons);
  useLayoutEffect(() => {
    disable(areDisabled);
    return () => disable(false);
  }, [areDisabled, disable]);
}
