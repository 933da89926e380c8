import type { PrepareIntl } from './types';

/** Browsers bring all of it. */
export const prepareIntl: PrepareIntl = () => Promise.resolve();
