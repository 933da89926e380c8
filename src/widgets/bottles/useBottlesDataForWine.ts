import type { Bottle } from '@/store/collection/model/bottles/bottle';
import { getBottlesDataForWine } from '@/store/collection/model/bottles/bottleLines';

const NO_BOTTLES: Bottle[] = [];

/** The bottle lines of a wine's cards; the same record for as long as the list stays the same. */
export const useBottlesDataForWine = (bottles = NO_BOTTLES) => getBottlesDataForWine(bottles);
