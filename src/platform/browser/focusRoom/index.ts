import type { GetFocusRoom, KeepFocusAbove } from './types';

/** Phones show what has the focus by themselves. */
export const keepFocusAbove: KeepFocusAbove = () => {};

export const getFocusRoom: GetFocusRoom = () => undefined;
