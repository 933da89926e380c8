import type { OnFontTimeout } from './types';

/** With poor reception they take longer than all else. Browsers draw a text anew when its font has come. */
export const onFontTimeout: OnFontTimeout = (run) => {
  const timer = setTimeout(run, 500);
  return () => clearTimeout(timer);
};
