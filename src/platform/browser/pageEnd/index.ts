import type { WatchPageEnd } from './types';

/** Phones have no page that could end. */
export const watchPageEnd: WatchPageEnd = () => () => {};
