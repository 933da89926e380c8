import type { PrepareIntl } from './types';

/** No-op: browsers need no polyfills. */
export const prepareIntl: PrepareIntl = () => Promise.resolve();
