import { createTransform } from 'redux-persist';

import type { Collection } from '@/store/persistence/sliceStorage';

import type { WinesState } from './winesSlice';

/** One more for each wine that the member has looked at. */
const byWine: Collection = { id: 'iWine', chunkBy: 'iWine' };

export const wineCollections = { wine: byWine, vintages: byWine } satisfies Partial<
  Record<keyof WinesState, Collection>
>;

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
