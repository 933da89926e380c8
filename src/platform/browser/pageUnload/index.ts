import type { ConfirmPageUnload } from './types';

/** No-op: phones have no page that could be closed. */
export const confirmPageUnload: ConfirmPageUnload = () => () => {};
