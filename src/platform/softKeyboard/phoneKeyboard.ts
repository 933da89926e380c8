import type { SoftKeyboard } from './types';

/** Time from the start of the opening until screens have adjusted their padding: see `useKeyboardPadding`. */
export const LAYOUT_MS = 250;

export const phoneKeyboard: Pick<SoftKeyboard, 'afterPress' | 'dismissMode' | 'reportsKeyboard'> = {
  dismissMode: 'on-drag',
  // On phones the field keeps its focus until a press has reached its target.
  afterPress: (move) => move(),
  reportsKeyboard: true,
};
