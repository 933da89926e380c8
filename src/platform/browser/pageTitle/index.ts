import type { ShowPageTitle } from './types';

/** Phones have one screen at a time, and name it themselves. */
export const showPageTitle: ShowPageTitle = () => {};
