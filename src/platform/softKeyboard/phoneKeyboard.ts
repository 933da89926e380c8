import type { SoftKeyboard } from './types';

export const phoneKeyboard: Pick<SoftKeyboard, 'afterPress' | 'dismissMode' | 'reportsKeyboard'> = {
  dismissMode: 'on-drag',
  // On phones the field keeps its focus until a press has reached its target.
  afterPress: (move) => move(),
  reportsKeyboard: true,
};
