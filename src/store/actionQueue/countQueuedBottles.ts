import type { QueueItem } from './queueItems';

/** Includes malformed items, which no screen shows, if their quantity is a number. */
export const countQueuedBottles = (items: readonly QueueItem[]) => ({
  numberOfBottles: items.reduce(
    (sum, item) => sum + (item.flow === 'consumeBottles' ? item.iBottles.length : Number(item.quantity) || 0),
    0,
  ),
  numberOfWines: new Set(items.map(({ iWine }) => iWine)).size,
});
