import type { WithTabLock } from './types';

/** Missing outside secure contexts (https or localhost). */
const { locks } = navigator as Partial<Navigator>;

export const withTabLock: WithTabLock = async (name, work) => (locks ? locks.request(name, work) : work());
