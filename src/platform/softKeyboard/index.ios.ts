import { phoneKeyboard } from './phoneKeyboard';
import type { SoftKeyboard } from './types';

/** The window never changes for the keyboard here. */
export const softKeyboard: SoftKeyboard = { ...phoneKeyboard, keepWindowSize: () => () => {} };
