import type { GetScrollPadding, SetScrollPadding } from './types';

/** No-op: phones keep the focused element visible themselves. */
export const setScrollPadding: SetScrollPadding = () => {};

export const getScrollPadding: GetScrollPadding = () => undefined;
