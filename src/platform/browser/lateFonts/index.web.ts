import type { OnFontTimeout } from './types';

/** On a slow connection fonts take longer than all else. Browsers render a text again once its font has loaded. */
export const onFontTimeout: OnFontTimeout = (run) => {
  const timer = setTimeout(run, 500);
  return () => clearTimeout(timer);
};
