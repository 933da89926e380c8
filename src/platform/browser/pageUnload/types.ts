/** Has the browser ask before the page is closed, reloaded or left, while `hasDraft` says so. Gives the way to stop. */
export type ConfirmPageUnload = (hasDraft: () => boolean) => () => void;
