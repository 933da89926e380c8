import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getBottlesDataForWine } from '@/store/collection/model/bottles/bottleLines';

const NO_BOTTLES: Bottle[] = [];

/** The bottle lines of a wine's cards, memoized per list. */
export const useBottlesDataForWine = (bottles = NO_BOTTLES) => getBottlesDataForWine(bottles);
