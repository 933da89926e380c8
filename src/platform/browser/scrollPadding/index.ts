import type { GetScrollPadding, SetScrollPadding } from './types';

/** Phones show what has the focus by themselves. */
export const setScrollPadding: SetScrollPadding = () => {};

export const getScrollPadding: GetScrollPadding = () => undefined;
