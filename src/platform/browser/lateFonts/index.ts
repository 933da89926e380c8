import type { OnFontTimeout } from './types';

/** No-op: phones have the fonts in the app, and wouldn't render a text again. */
export const onFontTimeout: OnFontTimeout = () => () => {};
