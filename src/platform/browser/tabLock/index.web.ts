import type { WithTabLock } from './types';

/** Browsers have no locks for pages that came over an unsafe connection. */
const { locks } = navigator as Partial<Navigator>;

export const withTabLock: WithTabLock = async (name, work) => (locks ? locks.request(name, work) : work());
