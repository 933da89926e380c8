import type { SoftKeyboard } from './types';

const listeners = new Set<(height: number) => void>();

/** A browser doesn't tell about its keyboard: it counts as closed until a test opens it. */
export const setKeyboardHeight = (height: number) => listeners.forEach((listener) => listener(height));

Object.assign(globalThis, { setKeyboardHeight });

export const softKeyboard: SoftKeyboard = {
  watchHeight(onChange) {
    listeners.add(onChange);
    return () => void listeners.delete(onChange);
  },
  takeOverLayout: () => () => {},
  getFooterPadding: (keyboardHeight) => keyboardHeight,
};
