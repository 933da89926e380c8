import { getBottleSizeFromiSize } from '@/constants/bottleSizes';
import type { AddBottleQueueItem, ConsumeBottleQueueItem } from '@/store/actionQueue/queueItems';

/** Bottles of one queued item. */
export type BottleSelection = {
  iWine: number;
  quantity: number;
  /** One size, or several: "750ml, 1.5L". */
  bottleSize: string;
};

export const getBottleSelectionSummaryForAddQueueItems = (items: readonly AddBottleQueueItem[]): BottleSelection[] =>
  items.map(({ iWine, quantity, bottleSize }) => ({
    iWine,
    quantity,
    bottleSize: getBottleSizeFromiSize(bottleSize).Size,
  }));

/** Lists the sizes from small to large. */
export const getBottleSelectionSummaryForConsumeQueueItems = (
  items: readonly ConsumeBottleQueueItem[],
): BottleSelection[] =>
  items.map(({ iWine, bottles }) => {
    const sorted = [...bottles].sort((a, b) => (a.sortSize ?? 0) - (b.sortSize ?? 0));
    const sizes = new Set(sorted.flatMap(({ size }) => size || []));
    return { iWine, quantity: bottles.length, bottleSize: [...sizes].join(', ') };
  });
