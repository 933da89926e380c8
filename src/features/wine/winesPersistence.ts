import { createTransform } from 'redux-persist';

import type { WinesState } from './winesSlice';

const settle = (fetchStatus: WinesState['fetchStatus']) =>
  Object.fromEntries(
    Object.entries(fetchStatus).map(([fetch, status]) => [fetch, status === 'loading' ? 'idle' : status]),
  ) as WinesState['fetchStatus'];

/** A request that was under way when the app ended has no outcome any more. */
export const settleWineFetches = createTransform<WinesState, WinesState>(
  null,
  (stored) => ({ ...stored, ...(stored.fetchStatus && { fetchStatus: settle(stored.fetchStatus) }) }),
  { whitelist: ['wines'] },
);
