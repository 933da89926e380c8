import type { OnFontTimeout } from './types';

/** On a slow connection, the fonts load last. Browsers re-render a text once its font has loaded. */
export const onFontTimeout: OnFontTimeout = (run) => {
  const timer = setTimeout(run, 500);
  return () => clearTimeout(timer);
};
