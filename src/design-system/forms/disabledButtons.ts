import { createContext, use, useLayoutEffect } from 'react';

/** Whether the buttons in a form's footer are disabled, because a part of its content is loading or missing. */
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
