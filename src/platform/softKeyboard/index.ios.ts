import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

/** On iOS the window is never resized for the keyboard. */
export const softKeyboard: SoftKeyboard = { ...phoneKeyboard, keepWindowSize: () => () => {} };
