import type { QueueItem } from './queueItems';

/** An item that no screen can show counts too, as far as it has a number. */
export const countQueuedBottles = (items: readonly QueueItem[]) => ({
  numberOfBottles: items.reduce(
    (sum, item) => sum + (item.flow === 'consumeBottles' ? item.iBottles.length : Number(item.quantity) || 0),
    0,
  ),
  numberOfWines: new Set(items.map(({ iWine }) => iWine)).size,
});
