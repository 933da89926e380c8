import type { OnFontTimeout } from './types';

/** Phones have them in the app, and would never draw a text anew. */
export const onFontTimeout: OnFontTimeout = () => () => {};
