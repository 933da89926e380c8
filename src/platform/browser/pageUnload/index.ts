import type { ConfirmPageUnload } from './types';

/** Phones have no page that could end. */
export const confirmPageUnload: ConfirmPageUnload = () => () => {};
