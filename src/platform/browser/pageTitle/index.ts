import type { ShowPageTitle } from './types';

/** No-op: phones show one screen at a time, and announce it themselves. */
export const showPageTitle: ShowPageTitle = () => {};
