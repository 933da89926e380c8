/** Asks before the page is closed, reloaded or left, if `hasDraft` returns true. Returns the unsubscribe function. */
export type ConfirmPageUnload = (hasDraft: () => boolean) => () => void;
