import type { WithTabLock } from './types';

/** Phones run a single instance of the app. */
export const withTabLock: WithTabLock = (_, work) => work();
