import type { WithTabLock } from './types';

/** The app runs once on a phone. */
export const withTabLock: WithTabLock = (_, work) => work();
