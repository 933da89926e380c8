import type { SoftKeyboard } from './types';

const listeners = new Set<(height: number) => void>();

/** Browsers don't report their keyboard: it counts as closed until a test opens it. */
export const setKeyboardHeight = (height: number) => listeners.forEach((listener) => listener(height));

Object.assign(globalThis, { setKeyboardHeight });

let isPressing = false;
const trackPress = ({ type }: Event) => (isPressing = type === 'pointerdown');
for (const type of ['pointerdown', 'pointerup', 'pointercancel']) {
  globalThis.document?.addEventListener(type, trackPress, true);
}

export const softKeyboard: SoftKeyboard = {
  // React Native Web takes any scroll for a drag, so the field would lose the focus while its list gets shorter.
  dismissMode: 'none',
  afterPress(move) {
    // The click comes after `pointerup`.
    const moveNext = () => void setTimeout(move);
    if (isPressing) document.addEventListener('pointerup', moveNext, { capture: true, once: true });
    else moveNext();
  },
  reportsKeyboard: false,
  getCoveredHeight: () => 0,
  watchHeight(onChange) {
    listeners.add(onChange);
    return () => void listeners.delete(onChange);
  },
  watchOpening: () => () => {},
  keepWindowSize: () => () => {},
};
