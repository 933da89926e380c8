import { BOTTLE_SIZE_ORDER, getBottleSizeFromSize } from '@/constants/bottleSizes';
import { wineStringMessages } from '@/store/wines/model/wineStringMessages';
import { defineMessages } from '@/utils/defineMessages';

import type { CellarBottle } from '../cellarBottles/cellarBottle';
import type { FormatMessage } from '../formatMessage';
import type { Bottle } from './bottle';

const messages = defineMessages({ available: { defaultMessage: 'Available', id: 'PgJGHTAc' } });

const indexes = new Map<string, number>(BOTTLE_SIZE_ORDER.map((label, index) => [label, index]));
const UNKNOWN_INDEX = 100;

/** Compares two size labels by volume; unknown ones come last. */
export const sortBottleSizes = (a: string, b: string) =>
  (indexes.get(a) ?? UNKNOWN_INDEX) - (indexes.get(b) ?? UNKNOWN_INDEX);

/** The service doesn't know the size of every bottle: "1 Bottle ()" becomes "1 Bottle". */
export const withoutUnknownSize = (text: string) => text.replace(' ()', '');

/** "2 Bottles Available (750ml), 1 Bottle Available (1.5L)" */
export function getBottlesAvailableForSizes(
  bottles: readonly (Bottle | CellarBottle)[],
  formatMessage: FormatMessage,
  state = formatMessage(messages.available),
): string {
  const counts = new Map<string, number>();
  for (const bottle of bottles) {
    const size = ('Size' in bottle ? bottle.Size : bottle.size) ?? '';
    counts.set(size, (counts.get(size) ?? 0) + 1);
  }
  return [...counts]
    .sort(([a], [b]) => getBottleSizeFromSize(b).SortSize - getBottleSizeFromSize(a).SortSize)
    .map(([size, count]) => formatMessage(wineStringMessages.quantityStateAndSizes, { count, size, state }))
    .map(withoutUnknownSize)
    .join(', ');
}
